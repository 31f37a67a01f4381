/** Makes the types of the contract with the service, and speaks only when a document doesn't fit the schema. */
import { generateContractTypes } from './build/contract-types.ts';

generateContractTypes().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
