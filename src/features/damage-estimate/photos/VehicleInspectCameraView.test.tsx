import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Ref } from 'react';
import type { PhotoCameraHandle } from '@/platform/camera.types';
import { createScreenOpener, screenWith } from '../../../../test/createScreenOpener';
import { VehicleInspectCameraView } from './VehicleInspectCameraView';

const mockTakePhoto = jest.fn();
jest.mock('@/platform/camera', () => ({
  PhotoCamera: ({ ref }: { ref: Ref<PhotoCameraHandle> }) => {
    require('react').useImperativeHandle(ref, () => ({ takePhoto: mockTakePhoto }));
    return null;
  },
}));

const currentPosition = { positionName: '전방', masking: 'masking-front', isMain: true } as const;
const open = createScreenOpener({
  VehicleInspectMain: screenWith(() => (
    <VehicleInspectCameraView currentPosition={currentPosition} onClosePress={() => {}} onConfirmPress={() => {}} />
  )),
});

test('a photo that the camera refuses twice is told; once, as when it has just opened, it is taken again', async () => {
  await open('VehicleInspectMain');
  const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
  const refusal = new Error('The storage is full');
  mockTakePhoto.mockRejectedValueOnce(refusal).mockRejectedValueOnce(refusal);
  await press('촬영하기');
  await screen.findByText('사진을 찍지 못했어요');
  await press('확인');
  mockTakePhoto
    .mockRejectedValueOnce(refusal)
    .mockResolvedValueOnce({ uri: 'file:///photo.jpg', name: 'photo.jpg', type: 'image/jpeg' });
  await press('촬영하기');
  await screen.findByRole('button', { name: '사진 사용하기' });
});
