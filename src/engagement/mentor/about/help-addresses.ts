/*
 * Joins fixed page paths to the help centre and wiki addresses, which come from the deployment's
 * settings.
 */
import { communitySites } from '#shared/deployment.ts';

const { helpCentre, wiki } = communitySites;

export const mentorProgramHelpUrl = `${helpCentre}/de/articles/4255440-das-mentorprogramm`;
export const memberStatusHelpUrl = `${helpCentre}/de/articles/3771877-was-ist-ein-status-und-wie-kriege-ich-den`;
export const mentorPointsWikiUrl = `${wiki}/index.php/Mentorsystem#Mentorpunkte`;
