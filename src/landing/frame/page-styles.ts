// The frame is rendered at build time, so the page's script only has to import its styles.
import '../common/fonts.css';
import '../common/tokens.css';
import '../common/text.css';
import '../common/button.css';
import '../common/icons.css';
import './page-frame.css';
