import { AppRegistry } from 'react-native';
import { App } from '@/shell/App';
import { atFirstStep } from '@/shell/browserHistory';
import { endAboveKeyboard } from '@/shell/endAboveKeyboard';
import { fetchAhead } from '@/shell/fetchAhead';
import { frameForKeys } from '@/shell/frameForKeys';
import { growTextBoxes } from '@/shell/growTextBoxes';
import { findStart } from '@/shell/start';

AppRegistry.registerComponent('Zendaro', () => App);

// Until then the page itself shows the splash.
Promise.all([findStart(), atFirstStep()]).then(([found]) =>
  AppRegistry.runApplication('Zendaro', {
    rootTag: document.getElementById('root'),
    initialProps: { found },
  }),
);
fetchAhead();
endAboveKeyboard();
frameForKeys();
growTextBoxes();
