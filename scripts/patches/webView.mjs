const ANDROID = 'react-native-webview/android/src/main/java/com/reactnativecommunity/webview';

const SCRIPT_FIELD = `    protected @Nullable
    String injectedJSBeforeContentLoaded;
`;
const DOCUMENT_START = String.raw`    protected @Nullable
    androidx.webkit.ScriptHandler documentStartScript;

    /** Has the script run before those of each page. Where that is not possible, it runs once the page has started. */
    void updateDocumentStartScript() {
        if (!WebViewFeature.isFeatureSupported(WebViewFeature.DOCUMENT_START_SCRIPT)) return;
        if (documentStartScript != null) documentStartScript.remove();
        documentStartScript = null;
        if (TextUtils.isEmpty(injectedJSBeforeContentLoaded)) return;
        String condition = injectedJavaScriptBeforeContentLoadedForMainFrameOnly ? "if (window === window.top) " : "";
        documentStartScript = WebViewCompat.addDocumentStartJavaScript(
            this, condition + "(function() {\n" + injectedJSBeforeContentLoaded + ";\n})();", Set.of("*"));
    }
`;
const RUN_SCRIPT = 'evaluateJavascriptWithFallback("(function() {\\n" + injectedJSBeforeContentLoaded';
const SET_SCRIPT = 'view.injectedJSBeforeContentLoaded = value\n';
const SET_FRAMES = 'view.injectedJavaScriptBeforeContentLoadedForMainFrameOnly = value\n';
const UPDATE = '        view.updateDocumentStartScript()\n';

const NO_ANSWER = `defaulting to allow loading.");
                            RNCWebViewModuleImpl.shouldOverrideUrlLoadingLock.removeLock(lockIdentifier);
                            return `;

export const webViewPatches = {
  // Android ran the app's script when the page was already running. A page that asked early took the user for a guest.
  [`${ANDROID}/RNCWebView.java`]: [
    [SCRIPT_FIELD, SCRIPT_FIELD + DOCUMENT_START],
    [RUN_SCRIPT, `if (documentStartScript == null) ${RUN_SCRIPT}`],
  ],
  [`${ANDROID}/RNCWebViewManagerImpl.kt`]: [
    [SET_SCRIPT, SET_SCRIPT + UPDATE],
    [SET_FRAMES, SET_FRAMES + UPDATE],
  ],
  // When the app's answer took longer than 250 ms, for example because another app was just opening, the page gave way to
  // the other app's address, which no web view can load.
  [`${ANDROID}/RNCWebViewClient.java`]: [
    [`${NO_ANSWER}false;`, `${NO_ANSWER}!android.webkit.URLUtil.isValidUrl(url);`],
  ],
  // The buttons of a page's dialogs on iPhones.
  'react-native-webview/apple/RNCWebViewImpl.m': [
    ['actionWithTitle:@"Ok"', 'actionWithTitle:@"확인"'],
    ['actionWithTitle:@"Cancel"', 'actionWithTitle:@"취소"'],
  ],
};
