import type { ARPGInstanceBase } from '#core/contracts/types';
import type { Dict } from '#core/Dict';
import { MAP_CONTROLLERS } from '#core/registries/mapControllers';
import type { Row } from '#core/tables/Row';
import { log } from '#platform/log';

type ControllerClass = new () => ARPGInstanceBase;

const USUAL = 'ARPGInstanceBase';
/** Automatic mode of maps that name none. */
const MANUAL = 3;

const classes: Dict<ControllerClass> = {};

/** Makes the map controllers known by the names of their classes; called by the entry. */
export const provideControllers = (found: Dict<ControllerClass>): void => void Object.assign(classes, found);

/** The controller for a map, not yet started. */
export function makeController({ id, cls, automatic }: Row<'map'>): ARPGInstanceBase {
    const entry = MAP_CONTROLLERS.find(({ map, classes }) => map === id || classes?.includes(cls));
    const name = entry?.controller ?? USUAL;
    if (!classes[name]) log.once(`controller ${name}`, `The map controller ${name} is missing`);
    const Controller = classes[name] ?? classes[USUAL];
    if (!Controller) throw new Error('No map controller is known');
    const controller = new Controller();
    if (entry?.autoType ?? true) controller.autoType = automatic || MANUAL;
    return controller;
}
