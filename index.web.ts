import { AppRegistry } from 'react-native';
import { App } from '@/shell/App';

AppRegistry.registerComponent('Zendaro', () => App);
AppRegistry.runApplication('Zendaro', { rootTag: document.getElementById('root') });
