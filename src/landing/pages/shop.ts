import '../frame/page-styles.ts';
import '../frame/content-page.css';
import { startIsland } from '../frame/start-island.tsx';
import { MurvelShop } from '../shop/murvel-shop.tsx';
import '../workers/register-landing-worker.ts';

startIsland('MurvelShop', MurvelShop);
