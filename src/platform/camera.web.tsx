import { useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { Camera, PhotoCameraComponent, TextCameraComponent } from './camera.types';
import { phone, phoneEvents, record } from './simulatedPhone';

export const camera: Camera = { hasBackCamera: async () => phone.hasCamera };

/** The camera's picture on a machine without a camera: a simple drawing. */
function createDrawnStream() {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width: 960, height: 1280 });
  const context = canvas.getContext('2d');
  if (context) {
    context.fillStyle = '#9ca3af';
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.fillStyle = '#4b5563';
    context.fillRect(180, 560, 600, 220);
    context.fillRect(300, 440, 360, 160);
  }
  return canvas.captureStream(1);
}

async function openStream() {
  if (!phone.hasCamera) throw new Error('This device has no camera');
  if (['denied', 'blocked'].includes(phone.permissions.CAMERA ?? '')) throw new Error('The camera is not permitted');
  const constraints = { video: { facingMode: 'environment' } };
  return navigator.mediaDevices.getUserMedia(constraints).catch((error) => {
    // A test that has set the permission gets the drawing, also where the browser refuses its camera.
    if (phone.permissions.CAMERA !== 'granted' && error.name !== 'NotFoundError') throw error;
    return createDrawnStream();
  });
}

/** Resolves once a video that has just opened shows something; refuses when its camera closes before. */
const firstPicture = (video: HTMLVideoElement, closed: AbortSignal) =>
  new Promise((resolve, reject) => {
    if (video.readyState >= video.HAVE_CURRENT_DATA) return resolve(undefined);
    video.addEventListener('loadeddata', resolve, { once: true, signal: closed });
    return closed.addEventListener('abort', () => reject(new Error('The camera has closed')), { once: true });
  });

export const PhotoCamera: PhotoCameraComponent = ({ ref, active = true, onFailure, style }) => {
  const videoRef = useRef<HTMLVideoElement>(null);
  const closedRef = useRef<AbortSignal>(undefined);
  const latestOnFailure = useRef(onFailure);
  latestOnFailure.current = onFailure;

  useEffect(() => {
    if (!active) return undefined;
    const closing = new AbortController();
    closedRef.current = closing.signal;
    const streamPromise = openStream();
    streamPromise.then(
      (stream) => {
        if (videoRef.current) videoRef.current.srcObject = stream;
      },
      (error) => {
        closing.abort();
        latestOnFailure.current?.(error);
      },
    );
    return () => {
      closing.abort();
      // A stream that ends under a playing video leaves it black.
      videoRef.current?.pause();
      streamPromise.then(
        (stream) => {
          for (const track of stream.getTracks()) track.stop();
        },
        () => {},
      );
    };
  }, [active]);

  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const video = videoRef.current;
      const closed = closedRef.current;
      if (!video || !closed || closed.aborted) throw new Error('The camera is closed');
      await firstPicture(video, closed);
      const { videoWidth: width, videoHeight: height } = video;
      const canvas = new OffscreenCanvas(width, height);
      canvas.getContext('2d')?.drawImage(video, 0, 0);
      const uri = URL.createObjectURL(await canvas.convertToBlob({ type: 'image/jpeg' }));
      return { uri, name: `${Date.now()}.jpg`, type: 'image/jpeg', width, height };
    },
  }));

  return (
    <View style={style}>
      <video ref={videoRef} autoPlay muted playsInline style={{ width: '100%', height: '100%', objectFit: 'cover' }} />
    </View>
  );
};

/** Browsers have no recogniser: the texts come from `window.__platform.text`. */
export const TextCamera: TextCameraComponent = ({ active = true, torch = false, accepts, onText, ...preview }) => {
  useEffect(
    () => (active ? phoneEvents.cameraText.on((text) => void (accepts(text) && onText(text))) : undefined),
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
