import { ChainWindow, tabOf } from './ChainWindow';

/** Forges the treasures: magic weapons, guardians, seals, drums and medals. */
export class EquipDuanZaoPop2 extends ChainWindow {
    protected override readonly tabs = [
        tabOf('法宝', 319),
        tabOf('守护', 320),
        tabOf('玉玺', 322),
        tabOf('战鼓', 323),
        tabOf('勋章', 321),
    ];
    protected override readonly subTabs = { 1: 1, 2: 2, 3: 1, 4: 2 };
}
