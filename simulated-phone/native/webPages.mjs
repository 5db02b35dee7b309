// Web pages, with the events that react-native-webview sends. Nothing of them is drawn.
import { wait } from '../time.mjs';

export function webPagesOf(screen) {
  const isIos = screen.system === 'ios';
  /** What the app's answer to "may this page load?" calls, by the question's number. */
  const questions = new Map();

  /** On Android these reach the app past the view: `dispatchDirectMessage` in RNCWebView.java. */
  function tell({ tag, props: { messagingModuleName } }, name, nativeEvent) {
    if (isIos) screen.send(tag, `top${name}`, nativeEvent);
    else screen.callApp('RNCWebViewMessagingModule', `on${name}`, { nativeEvent, messagingModuleName });
  }
  const ask = (view, state) =>
    new Promise((resolve) => {
      const lockIdentifier = questions.size + 1;
      questions.set(lockIdentifier, resolve);
      const details = isIos && { isTopFrame: true, mainDocumentURL: state.url, navigationType: 'other' };
      tell(view, 'ShouldStartLoadWithRequest', { ...state, ...details, lockIdentifier });
    });

  return {
    answerPage: (mayLoad, question) => questions.get(question)(mayLoad),
    /** Opens the page's first address, or one to which a link of it leads. Returns whether the app lets it load. */
    async openPage(view, url, isLink = false) {
      const state = { url, title: '', loading: true, canGoBack: isLink, canGoForward: false };
      // Android does not ask about the first address.
      if ((isIos || isLink) && !(await ask(view, state))) return false;
      screen.send(view.tag, 'topLoadingStart', state);
      screen.send(view.tag, 'topLoadingProgress', { ...state, progress: 1 });
      await wait(30);
      screen.send(view.tag, 'topLoadingFinish', { ...state, loading: false });
      return true;
    },
    /** Android names only the page's origin. */
    postFromPage: (view, url, data) =>
      tell(view, 'Message', { url: isIos ? url : new URL(url).origin, title: '', loading: false, data }),
  };
}
