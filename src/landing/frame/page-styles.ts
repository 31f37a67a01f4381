// The frame is drawn when the page is built, so its script brings only the styles.
import '../common/fonts.css';
import '../common/tokens.css';
import '../common/text.css';
import '../common/button.css';
import '../common/icons.css';
import './page-frame.css';
