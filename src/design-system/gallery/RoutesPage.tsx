import { View } from 'react-native';
import { navigator, push, type RouteName } from '@/core/navigation';
import { KVPressable } from '../KVPressable';
import { KVText } from '../KVText';

/** A list of all screens. Each opens without parameters and must not crash without them. */
export default function RoutesPage() {
  const routes = (navigator.getRootState()?.routeNames ?? []) as RouteName[];
  return (
    <View accessibilityRole="list">
      {routes.map((name) => (
        <KVPressable key={name} style={{ paddingVertical: 12 }} onPress={() => push(name, undefined as never)}>
          <KVText b5>{name}</KVText>
        </KVPressable>
      ))}
    </View>
  );
}
