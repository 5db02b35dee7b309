import { useCallback, useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { pageFrame } from './pageFrame';
import type { PageViewComponent } from './webView.types';

export const PageView: PageViewComponent = (props) => {
  const { ref, source, scrolls = true, title, style } = props;
  const latest = useRef(props);
  latest.current = props;
  const frame = useRef<ReturnType<typeof pageFrame>>(null);

  const attach = useCallback((element: HTMLIFrameElement) => {
    const attached = pageFrame(element, () => latest.current);
    frame.current = attached;
    return attached.end;
  }, []);

  const shown = JSON.stringify(source);
  useEffect(() => frame.current?.show(JSON.parse(shown)), [shown]);

  useImperativeHandle(ref, () => ({
    post: (text) => frame.current?.post(text),
    run: (script) => frame.current?.run(script),
    back: () => frame.current?.back(),
    reload: () => frame.current?.reload(),
  }));

  return (
    <View style={style}>
      <iframe
        ref={attach}
        title={title}
        allow="autoplay; encrypted-media; fullscreen; geolocation; picture-in-picture"
        scrolling={scrolls ? undefined : 'no'}
        style={{ flex: 1, border: 'none', width: '100%', height: '100%' }}
      />
    </View>
  );
};
