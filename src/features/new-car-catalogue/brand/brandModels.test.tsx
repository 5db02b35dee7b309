import { screen } from '@testing-library/react-native';
import { createScreenOpener } from '../../../../test/createScreenOpener';
import { waitForQueries } from '../../../../test/waitForQueries';
import { world } from '../../../../test/world';
import { newCarCatalogueScreens } from '../screens';

/** The id of a brand that has more models than fit into one page. */
const BMW = 67;
const MODELS = `/api/main/cars/brands/${BMW}/models`;

test('the models load page by page without scrolling, and a page that fails is requested only once', async () => {
  // The first page comes as it is, the others fail. They take some time, so that the screen is drawn meanwhile: only
  // then could it request a failed page again.
  await world.next({ path: MODELS });
  await world.next({ path: MODELS, status: 400, delayMs: 20, times: 20 });
  await createScreenOpener(newCarCatalogueScreens)('CarBrandDetail', { id: BMW });
  await waitForQueries();
  expect((await world.calls()).filter(({ path }) => path === MODELS).map(({ status }) => status)).toEqual([200, 400]);
});

test('a model that comes with two pages counts once', async () => {
  await createScreenOpener(newCarCatalogueScreens)('CarBrandDetail', { id: BMW });
  await waitForQueries();
  const pages = (await world.calls()).filter(({ path }) => path === MODELS);
  expect(pages.length).toBeGreaterThan(1);
  expect(screen.getByText('모델 21')).toBeTruthy();
});
