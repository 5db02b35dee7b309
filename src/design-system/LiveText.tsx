import { KVText, type KVTextProps } from './KVText';
import { useChangeAnnouncement } from './useAnnouncement';

/** A text that screen readers read out whenever it changes, such as a sum. */
export function LiveText({ children, ...rest }: Omit<KVTextProps, 'children'> & { children: string }) {
  useChangeAnnouncement(children);
  return (
    <KVText accessibilityLiveRegion="polite" {...rest}>
      {children}
    </KVText>
  );
}
