import '../frame/page-styles.ts';
import '../frame/content-page.css';
import '../faq/faq.css';
import { Accordion } from '../faq/accordion.tsx';
import { startIsland } from '../frame/start-island.tsx';
import '../workers/register-landing-worker.ts';

startIsland('Accordion', Accordion);
