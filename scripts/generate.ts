/** Makes the types of the contract with the service, and speaks only when a document doesn't fit the schema. */
import { generate } from '@graphql-codegen/cli';
import config from '../codegen.ts';

generate({ ...config, silent: true }, true).catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
