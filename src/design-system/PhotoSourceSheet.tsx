import { useEffect, useRef } from 'react';
import { type ActionSheetHandle, KVActionSheet } from './KVActionSheet';

export type PhotoSource = 'album' | 'camera' | 'default';

/** Milliseconds from the tap until the phone's own picker opens: iOS would not show it over a closing sheet. */
const AFTER_CLOSING = 500;

const SOURCES: { id: PhotoSource; name: string }[] = [
  { id: 'album', name: '앨범에서 선택하기' },
  { id: 'camera', name: '카메라로 촬영하기' },
  { id: 'default', name: '기본 프로필로 변경하기' },
];

type Props = { visible: boolean; onClose: () => void; onPress: (from: PhotoSource) => unknown };

/** A sheet with the places that a new photo can come from. */
export function PhotoSourceSheet({ visible, onClose, onPress }: Props) {
  const sheet = useRef<ActionSheetHandle>(null);
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(waiting.current), []);

  const choose = (id: string) => {
    sheet.current?.close();
    clearTimeout(waiting.current);
    waiting.current = setTimeout(() => onPress(id as PhotoSource), AFTER_CLOSING);
  };
  return (
    <KVActionSheet
      ref={sheet}
      visible={visible}
      menuList={SOURCES}
      canCloseBackdropPress
      onClose={onClose}
      onPress={choose}
    />
  );
}
