import { useCallback, useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { pageFrame } from './pageFrame';
import type { PageViewComponent } from './webView.types';

export const PageView: PageViewComponent = (props) => {
  const { ref, source, canScroll = true, canLocate = false, title, style } = props;
  const latestProps = useRef(props);
  latestProps.current = props;
  const frameRef = useRef<ReturnType<typeof pageFrame>>(null);

  const attach = useCallback((element: HTMLIFrameElement) => {
    const pageFrameHandle = pageFrame(element, () => latestProps.current);
    frameRef.current = pageFrameHandle;
    return pageFrameHandle.dispose;
  }, []);

  // Compared as a text: a new object with the same address or page must not load it again.
  const sourceText = JSON.stringify(source);
  useEffect(() => frameRef.current?.loadSource(JSON.parse(sourceText)), [sourceText]);

  useImperativeHandle(ref, () => ({
    post: (text) => frameRef.current?.post(text),
    run: (script) => frameRef.current?.run(script),
    back: () => frameRef.current?.back(),
    reload: () => frameRef.current?.reload(),
  }));

  return (
    <View style={style}>
      <iframe
        ref={attach}
        title={title}
        allow={`autoplay; encrypted-media; fullscreen; picture-in-picture${canLocate ? '; geolocation' : ''}`}
        scrolling={canScroll ? undefined : 'no'}
        style={{ flex: 1, border: 'none', width: '100%', height: '100%' }}
      />
    </View>
  );
};
