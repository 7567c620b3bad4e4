/*
 * Fills a chain window with three tabs and maps its second argument to two of them.
 */
import { ChainWindow, tabOf } from './ChainWindow';

/** Forges veils, headgear and shields. */
export class EquipDuanzaoPop extends ChainWindow {
    protected override readonly tabs = [tabOf('面纱锻造', 406), tabOf('斗笠锻造', 401), tabOf('盾牌锻造', 402)];
    protected override readonly subTabs = { 1: 1, 2: 2 };
}
