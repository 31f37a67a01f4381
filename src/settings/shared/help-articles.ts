import { serverOrigins } from '#shared/deployment.ts';

const { VITE_HELP_FAMILY, VITE_HELP_TAN } = import.meta.env;

/** Commands that open an article of the help centre. */
export const helpCommands = {
  familyMembership: `/helpcenter ${VITE_HELP_FAMILY ?? `${serverOrigins.DE.web}/hilfe/familienmitglied`}`,
  secondFactor: `/helpcenter ${VITE_HELP_TAN ?? `${serverOrigins.DE.web}/hilfe/tan-system`}`,
};
