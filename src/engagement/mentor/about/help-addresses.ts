import { serverOrigins } from '#shared/deployment.ts';

const { VITE_HELP_CENTRE: helpCentre = serverOrigins.DE.web, VITE_WIKI: wiki = serverOrigins.DE.web } = import.meta.env;

export const mentorProgramHelpUrl = `${helpCentre}/de/articles/4255440-das-mentorprogramm`;
export const memberStatusHelpUrl = `${helpCentre}/de/articles/3771877-was-ist-ein-status-und-wie-kriege-ich-den`;
export const mentorPointsWikiUrl = `${wiki}/index.php/Mentorsystem#Mentorpunkte`;
/** It has a page about the honorary membership, whose name changes with its rules. */
export const wikiUrl: string = wiki;
