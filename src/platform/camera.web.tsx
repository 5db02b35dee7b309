import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { Camera, PhotoCameraComponent, TextCameraComponent } from './camera.types';
import { outside, phone, record } from './simulatedPhone';

export const camera: Camera = { hasBackCamera: async () => phone.hasCamera };

/** The picture that the camera shows on a machine without one, the same every time. */
function drawnScene() {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width: 960, height: 1280 });
  const pen = canvas.getContext('2d');
  if (pen) {
    pen.fillStyle = '#9ca3af';
    pen.fillRect(0, 0, canvas.width, canvas.height);
    pen.fillStyle = '#4b5563';
    pen.fillRect(180, 560, 600, 220);
    pen.fillRect(300, 440, 360, 160);
  }
  return canvas.captureStream(1);
}

async function openStream() {
  if (!phone.hasCamera) throw new Error('This device has no camera');
  if (['denied', 'blocked'].includes(phone.permissions.CAMERA ?? '')) throw new Error('The camera is not permitted');
  const wanted = { video: { facingMode: 'environment' } };
  return navigator.mediaDevices.getUserMedia(wanted).catch((error) => {
    // A test that has set the permission gets the drawn scene, also where the browser refuses its camera.
    if (phone.permissions.CAMERA !== 'granted' && error.name !== 'NotFoundError') throw error;
    return drawnScene();
  });
}

export const PhotoCamera: PhotoCameraComponent = ({ ref, active = true, onFailure, style }) => {
  const video = useRef<HTMLVideoElement>(null);
  const fail = useRef(onFailure);
  fail.current = onFailure;

  useEffect(() => {
    if (!active) return undefined;
    const opening = openStream();
    opening.then(
      (stream) => {
        if (video.current) video.current.srcObject = stream;
      },
      (error) => fail.current?.(error),
    );
    return () => {
      // A stream that ends under a playing video leaves it black.
      video.current?.pause();
      opening.then(
        (stream) => {
          for (const track of stream.getTracks()) track.stop();
        },
        () => {},
      );
    };
  }, [active]);

  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const picture = video.current;
      if (!picture?.videoWidth) throw new Error('The camera shows nothing yet');
      const { videoWidth: width, videoHeight: height } = picture;
      const canvas = new OffscreenCanvas(width, height);
      canvas.getContext('2d')?.drawImage(picture, 0, 0);
      const uri = URL.createObjectURL(await canvas.convertToBlob({ type: 'image/jpeg' }));
      return { uri, name: `${Date.now()}.jpg`, type: 'image/jpeg', width, height };
    },
  }));

  return (
    <View style={style}>
      <video ref={video} autoPlay muted playsInline style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
    </View>
  );
};

/** Browsers have no recogniser: the texts come from `window.__platform.text`. */
export const TextCamera: TextCameraComponent = ({ active = true, torch = false, accepts, onText, ...preview }) => {
  useEffect(
    () => (active ? outside.text.on((text) => void (accepts(text) && onText(text))) : undefined),
    [active, accepts, onText],
  );
  useEffect(() => {
    record.torch = active && torch ? 'on' : 'off';
    return () => {
      record.torch = 'off';
    };
  }, [active, torch]);
  return <PhotoCamera active={active} {...preview} />;
};
