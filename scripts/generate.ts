/**
 * Generates the types of the contract with the service. Only prints something if a document doesn't match the schema.
 */
import { generateContractTypes } from './build/contract-types.ts';

generateContractTypes().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
