import { KVIcon } from '@/design-system/KVIcon';
import { KVText } from '@/design-system/KVText';

/** The icon for a route, and below it the distance to the place. */
export const RouteDistance = ({ distance }: { distance: string }) => (
  <>
    <KVIcon icon="icon-guide-24" containerStyle={{ alignItems: 'center' }} />
    <KVText b5 weight="400" textAlign="center">
      {distance}
    </KVText>
  </>
);
