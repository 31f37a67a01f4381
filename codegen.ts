import type { CodegenConfig } from '@graphql-codegen/cli';

const wireSpelling = {
  namingConvention: 'keep',
  enumsAsConst: true,
  nonOptionalTypename: true,
  useTypeImports: true,
  inlineFragmentTypes: 'combine',
  scalars: { UtcTimestamp: 'string', SessionToken: 'string', ID: 'string' },
} as const;

/** Types of the contract with the service: one file for the schema, one beside each document file. */
export default {
  schema: 'src/connection/schema.graphql',
  documents: 'src/connection/operations/**/*.graphql',
  importExtension: '.ts',
  generates: {
    'src/connection/schema.generated.ts': { plugins: ['typescript'], config: wireSpelling },
    'src/connection/possible-types.generated.ts': {
      plugins: ['fragment-matcher'],
      config: { useExplicitTyping: true },
    },
    'src/connection/': {
      preset: 'near-operation-file',
      presetConfig: { extension: '.generated.ts', baseTypesPath: 'schema.generated.ts' },
      plugins: ['typescript-operations', 'typed-document-node'],
      config: wireSpelling,
    },
  },
} satisfies CodegenConfig;
