import { HEADER_NONE_OPTION } from '@/core/constants/navigation';
import type { Screens } from '@/core/navigation';
import { ContentsBaseHeader } from './ContentsBaseHeader';
import type { ContentsRoutes } from './routes';

export const contentsScreens: Screens<keyof ContentsRoutes> = {
  ContentsDetailRadio: { group: 'contents', options: { ...HEADER_NONE_OPTION, animation: 'none' } },
  ContentsDetailHtml: { group: 'contents', options: HEADER_NONE_OPTION },
  ContentsDetailMovie: { group: 'contents', options: { header: (props) => <ContentsBaseHeader {...props} /> } },
  ContentsDetailSlide: { group: 'contents', options: { header: (props) => <ContentsBaseHeader {...props} /> } },
  ContentsRadioInfoSlide: {
    group: 'contents',
    options: {
      header: (props) => <ContentsBaseHeader {...props} opacity={0} hasGoToPop={false} />,
      headerTransparent: true,
    },
  },
  ContentsTab: {},
};
