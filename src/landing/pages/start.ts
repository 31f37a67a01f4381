import '../frame/page-styles.ts';
import '../start/start.css';
