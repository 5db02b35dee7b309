import type { StyleValues } from './useResponsiveStyle';

/** The styles that all fields share: a label above, a rounded box, a message below. */
export const createFieldStyles = ({ adjustScale }: StyleValues) =>
  ({
    label: { paddingVertical: adjustScale(6) },
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingVertical: adjustScale(12),
      paddingHorizontal: adjustScale(16),
      borderRadius: adjustScale(8),
    },
    /** For boxes that the user types in: a little higher than the others. */
    typingBox: { paddingVertical: adjustScale(12.5) },
    feedbackIcon: { marginRight: adjustScale(4) },
    feedbackText: { paddingVertical: adjustScale(6) },
  }) as const;
