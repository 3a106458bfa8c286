/*
 * Runs the component gallery as an app of its own. Setup happens while the module loads; the class
 * then waits for the stored user id and the fonts before it mounts a navigator with two routes.
 * The contents list pushes a page's title as the only parameter, and the page route looks the page
 * up again by that title. The back button works on the same navigation ref that the container
 * fills, and actions that no navigator handles end in a toast.
 */
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import type { NavigationAction, RouteProp } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { Component } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { initializeApp } from '@/app/initializeApp';
import { fontFiles } from '@/assets/fonts/fontFiles';
import { loadFonts } from '@/core/platform/assets';
import { exitApp, onBackButton } from '@/core/platform/backButton';
import { toast } from '@/core/platform/toast';
import { NavigationService } from '@/core/services/navigationService';
import { getUserId } from '@/core/storage/localStorage';
import { authDispatcher } from '@/core/store/auth';
import { appStore } from '@/core/store/store';
import { PALE_BLUE_TWO, WHITE } from '@/core/util/colors';
import { WP4, WP5 } from '@/core/util/sizes';
import { isBrowser } from '@/core/util/system';
import { Container, HeaderNormal, ListItem, Text } from '@/ui';
import { AppColumn } from '@/ui/kit/screen/AppColumn';

import { AREAS } from './pages';

/**
 * A page is passed by its title, not as an object, so the parameter stays a plain string that can
 * also come from the URL.
 */
type GalleryRoutes = { Gallery: undefined; Page: { title: string } };
const Stack = createNativeStackNavigator<GalleryRoutes>();
interface ScreenProps<R extends keyof GalleryRoutes> {
  navigation: NativeStackNavigationProp<GalleryRoutes, R>;
  route: RouteProp<GalleryRoutes, R>;
}

// Runs at import, before any component of the gallery is created or rendered.
initializeApp();

/**
 * One flat list for the lookup by title. `find` returns the first match, so titles must be unique
 * across all areas, not just within one.
 */
const pages = Object.values(AREAS).flat();

const Contents = ({ navigation }: ScreenProps<'Gallery'>) => (
  <Container
    scrollable
    renderHeader={() => <HeaderNormal centered withExtraPadding iconLeft="" text="Velumo kit" />}
    scrollBackgroundColor={WHITE}
  >
    {Object.entries(AREAS).map(([area, areaPages]) => (
      <View key={area} style={styles.area}>
        <Text size="large" weight={500} style={styles.heading}>
          {area}
        </Text>
        {areaPages.map(({ title }) => (
          <ListItem key={title} style={styles.row} onPress={() => navigation.push('Page', { title })}>
            <Text>{title}</Text>
          </ListItem>
        ))}
      </View>
    ))}
  </Container>
);

function Page({ navigation, route }: ScreenProps<'Page'>) {
  const page = pages.find(({ title }) => title === route.params.title);
  // Reached when a title from the URL or from a pushed action matches no page.
  if (!page) return <Text>{`There is no page "${route.params.title}"`}</Text>;
  // `render` is called as a plain function, so hooks used directly in it would belong to this
  // component and come after a conditional return. Stateful content must sit in a component of its
  // own.
  const content = page.render({ navigation, route });
  if (page.bare) return content;
  return (
    <Container
      scrollable
      isAvoidingView
      scrollBackgroundColor={WHITE}
      scrollContentContainerStyle={styles.content}
      renderHeader={() => <HeaderNormal centered text={page.title} iconLeftOnPress={() => navigation.goBack()} />}
    >
      {content}
    </Container>
  );
}

/**
 * Returns the routes that are open at the start. If the URL contains the title of a page, for example `?page=Buttons`, this
 * page is shown, and its back button leads to the table of contents.
 */
function firstRoutes() {
  // Both a missing and an empty parameter are falsy, so either one opens the contents alone.
  const title = isBrowser ? new URLSearchParams(window.location.search).get('page') : null;
  const gallery = { name: 'Gallery' } as const;
  return { routes: title ? [gallery, { name: 'Page', params: { title } } as const] : [gallery] };
}

/** Leaves out the chat client. It contains a reference to itself, so `JSON.stringify` would throw. */
const withoutClient = (key: string, value: unknown) => (key === 'qiscus' ? undefined : value);

/**
 * Shows a toast with the name and parameters of a route instead of opening it. The gallery contains the app's components, but
 * not its screens.
 */
function showRoute({ payload }: NavigationAction): void {
  // Actions without a name in their payload, such as going back, are ignored. A payload of `{
  // name: 'A', params: { id: 5 } }` shows `A {"id":5}`.
  if (payload && 'name' in payload) {
    toast(`${String(payload.name)} ${JSON.stringify('params' in payload ? payload.params : {}, withoutClient)}`);
  }
}

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } };

/** Shows the components of `ui/kit` in all their states, and some larger components from `ui/widgets` and `features`. */
export class Gallery extends Component<object, { isReady: boolean }> {
  state = { isReady: false };

  _unsubscribeBackButton: (() => void) | undefined;

  async componentDidMount() {
    // Subscribed before the first await, so the back button already works while the fonts load.
    this._unsubscribeBackButton = onBackButton(this._back);
    const idUser = await getUserId();
    // Not awaited: the gallery appears without waiting for the user's details.
    if (idUser) appStore.dispatch(authDispatcher.authGetUserDetailDispatcher({ id_user: idUser }));
    await loadFonts(fontFiles);
    this.setState({ isReady: true });
  }

  componentWillUnmount() {
    this._unsubscribeBackButton?.();
  }

  _back = () => {
    const { navigationRef } = NavigationService;
    // `isReady` has to be asked first, because the ref has no navigator until the container is
    // mounted. Until then, and on the first route, the button leaves the app.
    if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
    else exitApp();
    return true;
  };

  render(): ReactNode {
    // The container mounts only after the fonts are loaded. It reads `initialState` on mounting,
    // so later renders don't reset the open routes.
    if (!this.state.isReady) return null;
    return (
      <SafeAreaProvider>
        <AppColumn style={styles.column}>
          <Provider store={appStore}>
            <NavigationContainer
              ref={NavigationService.navigationRef}
              theme={theme}
              initialState={firstRoutes()}
              onUnhandledAction={showRoute}
              documentTitle={{ formatter: () => 'Velumo kit' }}
            >
              <Stack.Navigator screenOptions={{ headerShown: false }}>
                <Stack.Screen name="Gallery" component={Contents} />
                <Stack.Screen name="Page" component={Page} />
              </Stack.Navigator>
            </NavigationContainer>
          </Provider>
        </AppColumn>
      </SafeAreaProvider>
    );
  }
}

const styles = StyleSheet.create({
  column: { backgroundColor: WHITE },
  area: { paddingTop: WP5 },
  heading: { paddingHorizontal: WP4 },
  row: { paddingHorizontal: WP4, paddingVertical: WP4, borderBottomWidth: 1, borderBottomColor: PALE_BLUE_TWO },
  content: { padding: WP5 },
});
