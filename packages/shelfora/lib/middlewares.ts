/** The boot steps of the package. */
export { initializeStorePickingMiddleware } from "./initializeStorePickingMiddleware";
export { initializeStorePickingGeofenceMiddleware } from "./visit/geofences";
