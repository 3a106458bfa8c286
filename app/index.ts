import { registerRootComponent } from 'expo';

// This import must come first. It starts loading the code that several screens share while the rest of the app is set up.
import './asyncRequire';

import { App } from './App';

registerRootComponent(App);
