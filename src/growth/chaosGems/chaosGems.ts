/*
 * Gathers what the inherited inlay and split windows need to work with chaos gems: texts, prices,
 * cells, the rules for what fits, and the requests to send.
 */
import { globalText } from '#core/globalValue';
import { Notif } from '#core/Notif';
import { EquipModel } from '#net/messages/groups/EquipModel';
import type { GemKind } from '../shared/GemKind';
import { PieceCell } from '../shared/PieceCell';
import { Source } from '../shared/pieces';
import { EquipHunDunRender } from './EquipHunDunRender';
import { canTakeGem, gemsFor, INLAY_PRICE, isCarrier } from './fitting';

/**
 * Prices are functions, so globalText is read when a price is wanted and not while this module
 * loads.
 */
export const chaosGems: GemKind = {
    field: 'hunDunGemId',
    changed: Notif.chaosGemChanged,
    attaching: { rules: 2798, price: () => globalText(INLAY_PRICE) },
    splitting: { rules: 2799, price: () => globalText(43216) },
    hidesPrice: true,
    caption: '魔将装备',
    noGems: '没有魔将装备',
    cell: EquipHunDunRender,
    splitCell: PieceCell,
    isCarrier,
    gemsFor,
    canTake: canTakeGem,
    // The message wants the gem before the index, unlike the parameters here. The source is fixed,
    // as only worn pieces take a gem this way; `split` gets it from the caller.
    attach: (lid, index, gemId) => EquipModel.ins().send79(lid, gemId, Source.worn, index),
    split: (lid, index, source) => EquipModel.ins().send80(lid, source, index),
};
