import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { EquipGridData } from '#core/grids/EquipGridData';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import type { Group } from '#kit/Group';
import { windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { TipKind, TipsManager } from './TipsManager';

/** Weapons of a warrior, and rings for everybody. */
const [SABRE, FLAME_SABRE] = [101110, 101130];
const [BRONZE_RING, SILVER_RING, GOLD_RING] = [104010, 104020, 104030];

const piece = (itemId: number, fields: Partial<EquipGridData> = {}): EquipGridData =>
    Object.assign(new EquipGridData(), { itemId, lid: Long.from(itemId), config: cm.item[itemId], ...fields });

function wear(...itemIds: number[]): void {
    for (const itemId of itemIds) {
        const slot = cm.item[itemId]?.[ITEM.slot] ?? 0;
        const index = gd.player.equipInfo[slot] ? slot + 7 : slot;
        gd.player.equipInfo[index] = piece(itemId, { index });
    }
}

const open = (record: EquipGridData, from: number, x = 420, y = 120): void =>
    TipsManager.Instance.showTips(TipKind.equipment, Logic.getEquipCopy(record, x, y), from);

/** As on a phone, unless `isTouch` says otherwise. */
const state =
    (show: () => void, level = 10, isTouch = true) =>
    (place: Group): void => {
        const before = Capability.mobileUI;
        place.onDispose(() => {
            Capability.mobileUI = before;
        });
        Capability.mobileUI = isTouch;
        Object.assign(gd.player, { level, career: 1, sex: 1, equipInfo: {} });
        show();
    };

export default windowScene('ArmTipsSimple', {
    'better than the worn one': state(() => {
        wear(SABRE);
        open(piece(FLAME_SABRE), 1);
    }),
    'with a mouse': state(
        () => {
            wear(SABRE);
            open(piece(FLAME_SABRE), 1);
        },
        10,
        false,
    ),
    'level too low': state(() => open(piece(FLAME_SABRE), 3, 1200, 700), 1),
    'two rings worn': state(() => {
        wear(GOLD_RING, BRONZE_RING);
        open(piece(SILVER_RING), 1, 900, 300);
    }),
});
