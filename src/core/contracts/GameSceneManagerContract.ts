/*
 * Owns the display layers of the open map and the steps that enter, scroll, resize and leave it.
 * Entry is split over several methods that take the same map id, so a caller has to pass one id
 * consistently through them.
 */
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { Container } from '#platform/display';
import type { ARPGInstanceBase } from './types';

/** The map that is open, with its layers and camera. */
export interface GameSceneManagerContract {
    root: Container;
    tilesLayer: Container;
    smallTilesLayer: Container;
    objectsLayer: Container;
    sceneEffectLayer: Container;
    staticLayer: Container;
    shadowLayer: Container;
    effectBelowLayer: Container;
    roleLayer: Container;
    effectAboveLayer: Container;
    infoLayer: Container;
    txtInfoLayer: Container;
    hurtEffectLayer: Container;
    /**
     * Shares its value type with the named layer fields; getLayer looks up by number and may find
     * none.
     */
    layers: Dict<Container>;
    init: boolean;
    enabled: boolean;
    isOriginal: boolean;
    mapConfig: Row<'map'> | null;
    /**
     * Can be null, as can mapConfig, so code that may run with no map open has to check first.
     */
    curInstance: ARPGInstanceBase | null;
    curscale: number;
    scrollX: number;
    scrollY: number;

    getLayer(id: number): Container | undefined;
    initCompnents(): void;
    /**
     * Returns the instance, unlike initMap, which returns nothing.
     */
    changeMap(mapId: number): ARPGInstanceBase;
    initMap(mapId: number): void;
    enterMaphandle(mapId: number): void;
    enterMapAfterhandle(mapId: number): void;
    checkDialogShow(mapId: number): void;
    checkActBtnState(mapId: number): void;
    destroy(): void;
    exit(): void;
    enter(): void;
    resize(): void;
    /** 1 start, 2 scroll. */
    updateMap(kind: number): void;
    /**
     * The scale may be left out, so an implementation must choose a value itself.
     */
    setRootScale(scale?: number): void;
    addLayer(id: number): void;
}
