import { useEffect, useRef } from 'react';
import { type ActionSheetHandle, KVActionSheet } from './KVActionSheet';

export type PhotoSource = 'album' | 'camera' | 'default';

/** Milliseconds from the tap until the phone's own picker opens: iOS would not show it over a closing sheet. */
const PICKER_DELAY = 500;

const SOURCES: { id: PhotoSource; name: string }[] = [
  { id: 'album', name: '앨범에서 선택하기' },
  { id: 'camera', name: '카메라로 촬영하기' },
  { id: 'default', name: '기본 프로필로 변경하기' },
];

type Props = { visible: boolean; onClose: () => void; onPress: (from: PhotoSource) => unknown };

/** A sheet that asks where a new profile photo comes from. */
export function PhotoSourceSheet({ visible, onClose, onPress }: Props) {
  const sheet = useRef<ActionSheetHandle>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const choose = (id: string) => {
    sheet.current?.close();
    clearTimeout(timer.current);
    timer.current = setTimeout(() => onPress(id as PhotoSource), PICKER_DELAY);
  };
  return (
    <KVActionSheet
      ref={sheet}
      label="사진 변경"
      visible={visible}
      menuList={SOURCES}
      canCloseBackdropPress
      onClose={onClose}
      onPress={choose}
    />
  );
}
