import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { KVWebView } from '@/features/menu/shared';
import { originOf } from '@/platform/address';
import type { PageHandle } from '@/platform/webView.types';
import type { FromChauffeurMap } from '../mapMessages.types';
import { readMapMessage, TMAP_WEB_VIEW_URI } from './mapMessages';

export type ChauffeurMapHandle = {
  /** Sends messages of `drivingAgentWebviewBridgeHandler` to the page, in this order. */
  post: (...messages: string[]) => void;
  reload: () => void;
};
type Props = {
  ref?: Ref<ChauffeurMapHandle>;
  /**
   * Called after each load of the page, which then needs all messages again. `isMapLoaded` is false if the page takes
   * messages but its map cannot draw yet.
   */
  onLoaded: (isMapLoaded: boolean) => void;
  /** Called when the finger leaves the dragged map. `onDrag` follows when the page has looked up the address. */
  onDragEnd?: () => void;
  onDrag?: (drag: FromChauffeurMap['DRAG_MAP']) => void;
};

/** The map below the chauffeur's sheets. */
export function ChauffeurMap({ ref, onLoaded, onDragEnd, onDrag }: Props) {
  const page = useRef<PageHandle>(null);
  useImperativeHandle(
    ref,
    () => ({
      post: (...messages) => {
        for (const text of messages) page.current?.post(text);
      },
      reload: () => page.current?.reload(),
    }),
    [],
  );
  return (
    <KVWebView
      ref={page}
      uri={TMAP_WEB_VIEW_URI}
      title="지도"
      // The map page has no header, so the usual script that hides it is left out.
      scriptAfterLoad={undefined}
      canScroll={false}
      hasHardwareLayer
      isBelowSheet
      allowsBackForwardNavigationGestures={false}
      onDragEnd={onDragEnd}
      onMessage={(text, origin) => {
        const message = origin === originOf(TMAP_WEB_VIEW_URI) ? readMapMessage(text) : undefined;
        if (message?.type === 'MAP_LOAD_SUCCESS') onLoaded(message.data.isMapLoaded);
        if (message?.type === 'DRAG_MAP') onDrag?.(message.data);
      }}
      style={StyleSheet.absoluteFill}
    />
  );
}
