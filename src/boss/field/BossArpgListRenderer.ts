import { cm } from '#core/cm';
import type { BossEntry } from '#core/contracts/types';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ResKind, ResUrl } from '#core/ResUrl';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { AWAY, HERE } from '../lists/respawn';

/** A field boss in the list: who, where, and whether it lives. */
export class BossArpgListRenderer extends skinned(ItemRendererBase<BossEntry>, 'BossArpgListRendererSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        const monster = data && cm.getMonsterConfig(data.mapcfg.monsterId);
        if (!data || !monster) return;
        const { mapcfg, dieState, forgeryId } = data;
        const map = cm.map[mapcfg.id];
        const isOpen = forgeryId > 0 || Logic.checkCondition(mapcfg.condition);
        this.img_head.source = ResUrl.url(monster.head, ResKind.head);
        this.txt_name.text = monster.name;
        this.txt_map.text = map?.name ?? '';
        const isHere = isOpen && dieState === 0;
        this.txt_state.text = isOpen ? Lang.get(isHere ? '已出现' : '未复活') : (map?.showText ?? '');
        this.txt_state.color = getCol(isHere ? HERE : AWAY);
    }
}
