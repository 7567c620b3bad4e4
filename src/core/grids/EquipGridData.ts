import type { EquipItemBean } from '#core/contracts/messages';
import type { Row } from '#core/tables/Row';
import { BagEquipGridData } from './BagEquipGridData';

/** A worn piece of equipment: what the server said of it, and its slot in the character window. */
export class EquipGridData extends BagEquipGridData {
    clientIndex = 0;
    improveLevel = 0;
    soulUp = 0;
    qiLinBiExp = 0;
    ziZhiBean: EquipItemBean['ziZhiBean'] = null;
    longHunMix: EquipItemBean['longHunMix'] = [];
    refinementLevel = 0;
    refinementRate = 0;
    birthChartLevel = 0;
    data: EquipItemBean['data'] = [];
    declare config: Row<'item'> | undefined;
}
