import { globalText } from '#core/globalValue';
import { Notif } from '#core/Notif';
import { EquipModel } from '#net/messages/groups/EquipModel';
import type { GemKind } from '../shared/GemKind';
import { EquipFuHunRender } from './EquipFuHunRender';
import { canTakeSoul, soulsFor, takesSoul } from './fitting';

export const souls: GemKind = {
    field: 'gemId',
    changed: Notif.soulGemChanged,
    attaching: { rules: 2610, price: () => globalText(39505) },
    splitting: { rules: 2611, price: () => globalText(39506) },
    needsMore: true,
    caption: '背包装备',
    noGems: '没有可用的魂石',
    cell: EquipFuHunRender,
    splitCell: EquipFuHunRender,
    isCarrier: takesSoul,
    gemsFor: soulsFor,
    canTake: canTakeSoul,
    attach: (_lid, index, gemId) => EquipModel.ins().send42(index, gemId),
    split: (lid, index, source) => EquipModel.ins().send44(lid, source, index),
};
