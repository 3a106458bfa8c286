import { registerRootComponent } from 'expo';

// In browsers, this import starts to load the code that several screens share. It must come first, so that this code loads
// while the rest of the app is being set up.
import './asyncRequire';

import { App } from './App';

registerRootComponent(App);
