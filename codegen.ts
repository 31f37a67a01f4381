import { readdirSync, readFileSync } from 'node:fs';
import { addTypenameToDocument } from '@apollo/client/utilities';
import type { CodegenConfig } from '@graphql-codegen/cli';
import { parse, print, stripIgnoredCharacters } from 'graphql';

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
    'src/connection/possible-types.generated.ts': { plugins: ['fragment-matcher'] },
    'src/connection/': {
      preset: 'near-operation-file',
      presetConfig: { extension: '.generated.ts', baseTypesPath: 'schema.generated.ts' },
      plugins: ['typescript-operations', 'typed-document-node'],
      config: { ...wireSpelling, documentMode: 'graphQLTag', gqlImport: 'gql', pureMagicComment: true },
    },
  },
  hooks: {
    beforeOneFileWrite: (path: string, code: string) =>
      path.includes('possible-types') ? withNeededTypes(code) : withLazyDocuments(code),
  },
} satisfies CodegenConfig;

/**
 * Replaces the template strings of the generated documents by documents that are parsed when they are first used. Adds
 * the type names that the cache needs.
 */
function withLazyDocuments(code: string): string {
  const template = /gql`([^`]*)`/g;
  if (!template.test(code)) return code;
  const documents = code.replace(template, (_template, text: string) => {
    const fragments = text.match(/(?<=\$\{)\w+/g) ?? [];
    const document = addTypenameToDocument(parse(text.replace(/\$\{\w+\}/g, '')));
    const compactText = stripIgnoredCharacters(print(document));
    return `new GraphQlDocument(${JSON.stringify(compactText)}, [${fragments}])`;
  });
  return `import { GraphQlDocument } from '#connection/client/graphql-document.ts';\n${documents}`;
}

/**
 * Keeps only the types that the cache needs, because they are part of the first bundle: those of events, and those that
 * a document names in a fragment.
 */
function withNeededTypes(code: string): string {
  const folder = 'src/connection/operations/';
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(file => file.endsWith('.graphql'));
  const documents = files.map(file => readFileSync(folder + file, 'utf8')).join('\n');
  return code.replace(/"(\w+)": \[[^\]]*\],?/g, (entry, name: string) =>
    name.endsWith('Event') || documents.includes(` on ${name} `) ? entry : '',
  );
}
