import { communitySites } from '#shared/deployment.ts';

const {
  VITE_HELP_FAMILY: family = `${communitySites.helpCentre}/familienmitglied`,
  VITE_HELP_TAN: tan = `${communitySites.helpCentre}/tan-system`,
} = import.meta.env;

/** Commands that open an article of the help centre. */
export const helpCommands = {
  familyMembership: `/helpcenter ${family}`,
  secondFactor: `/helpcenter ${tan}`,
};
