import { useEffect, useRef, useState } from 'react';
import { back } from './back';

/** The beginning of the message by which a page tells whether a video fills the screen. */
const MESSAGE = 'kavrin-full-screen:';

/** A script for pages on Android, which reports to `useFullScreenBack`. */
export const REPORT_FULL_SCREEN = `document.addEventListener('fullscreenchange', function () {
  window.ReactNativeWebView.postMessage('${MESSAGE}' + !!document.fullscreenElement);
});`;

/**
 * While a video of the page fills the screen, Android's back key calls `exitFullScreen`. Otherwise it would close the
 * app's screen, and the video with it. Returns the function that gets the page's messages: it returns true for a report.
 */
export function useFullScreenBack(exitFullScreen: () => void) {
  const [isFullScreen, setIsFullScreen] = useState(false);
  const latestExit = useRef(exitFullScreen);
  latestExit.current = exitFullScreen;
  useEffect(() => {
    if (!isFullScreen) return undefined;
    return back.on(() => {
      setIsFullScreen(false);
      latestExit.current();
      return true;
    });
  }, [isFullScreen]);
  return (message: string) => {
    const isReport = message.startsWith(MESSAGE);
    if (isReport) setIsFullScreen(message === `${MESSAGE}true`);
    return isReport;
  };
}
