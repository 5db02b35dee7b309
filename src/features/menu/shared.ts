export { VehicleInspectRollingLogoImage } from './events/VehicleInspectRollingLogoImage';
export { CoveredPage } from './web/CoveredPage';
export { KVWebView } from './web/KVWebView';
export { usePageHistory } from './web/usePageHistory';
