/** The one source of "now": whatever says today, counts down or stamps a time asks here. */
export const now = () => new Date();
