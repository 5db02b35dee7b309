/** For screens without the stack's header. */
export const HEADER_NONE_OPTION = { headerShown: false } as const;

/** The tab bar draws its own labels. */
export const BOTTOM_TAB_BASIC_OPTION = { headerShown: false, tabBarShowLabel: false } as const;
