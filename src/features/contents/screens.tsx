import { HEADER_NONE_OPTION } from '@/core/constants/navigation';
import type { Screens } from '@/core/navigation';
import { ContentsBaseHeader } from './ContentsBaseHeader';
import type { ContentsRoutes } from './routes';

export const contentsScreens: Screens<keyof ContentsRoutes> = {
  ContentsTab: { load: () => import('./tabs/ContentsTabNavigationContainer') },
  ContentsDetailRadio: {
    group: 'contents',
    // The player appears at once: what opens it, a card or the player's bar, shows the episode already.
    options: { ...HEADER_NONE_OPTION, animation: 'none' },
    load: () => import('./radio/ContentsDetailRadioScreen'),
    needsNumbers: ['id'],
  },
  ContentsDetailHtml: {
    group: 'contents',
    options: HEADER_NONE_OPTION,
    load: () => import('./article/ContentsDetailHtmlScreen'),
    needsNumbers: ['id'],
  },
  ContentsDetailMovie: {
    group: 'contents',
    options: { header: (props) => <ContentsBaseHeader {...props} /> },
    load: () => import('./video/ContentsDetailMovieScreen'),
    needsNumbers: ['id'],
  },
  ContentsDetailSlide: {
    group: 'contents',
    options: { header: (props) => <ContentsBaseHeader {...props} /> },
    load: () => import('./slides/ContentsDetailSlideScreen'),
    needsNumbers: ['id'],
  },
  ContentsRadioInfoSlide: {
    group: 'contents',
    options: {
      header: (props) => <ContentsBaseHeader {...props} hasGoToPop={false} />,
      headerTransparent: true,
    },
    load: () => import('./slides/ContentsRadioInfoSlideScreen'),
  },
};
