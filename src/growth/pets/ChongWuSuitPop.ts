/*
 * Builds a window that shows the pet and one mount, with the text of the resonance level in force
 * and of the one that follows. On refr it reads the state from gd and the rows from cm, and textOf
 * turns a resonance row into markup that Html.toEle makes into runs. The mount's animation needs
 * grp_mount, so it is made in myCreated; both figures are disposed before the base window.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { NpcFigure } from '#ui/npc/NpcFigure';
import { PopUpBase } from '#ui/PopUpBase';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';

const NAME = TextStyle.heading;
/** The line of mounts among what is forged. */
const MOUNTS = 0;
const [PET_SCALE, MOUNT_SCALE] = [2, 0.6];

const styled = (text: string, style: number): string => Html.str(Lang.get(text), getCol(style));

/** What the pet and the best mount bring together, now and next. */
export class ChongWuSuitPop extends skinned(PopUpBase, 'ChongWuSuitSkin') {
    private readonly pet = new NpcFigure();
    private mount: UIPlayerAnimation | null = null;

    override myCreated(): void {
        super.myCreated();
        this.mount = new UIPlayerAnimation(this.grp_mount);
    }

    override refr(): void {
        super.refr();
        const { chongWu, fame, player } = gd;
        this.pet.init(this.grp_pet, cm.chongWu[chongWu.cfgId]?.model ?? 0, PET_SCALE);
        const owned = (cm.equipDuanzao[MOUNTS] ?? []).filter(({ id }) => fame.titleDic[id]);
        const level = chongWu.getZuoQiLv();
        // Of the owned mounts whose level equals the current one, the last in table order wins;
        // with none, the id falls to 0.
        const best = cm.title[owned.filter(row => row.level === level).at(-1)?.id ?? 0];
        this.txt_none.visible = !best;
        if (best) this.mount?.init3(player.sex, 0, Number(best.model), 0, (best.zoom || 1) * MOUNT_SCALE);
        const [now, next] = chongWu.getSuitConfig();
        this.txt_now.runs = Html.toEle(now ? this.textOf(now, true) : Lang.get('未共鸣'));
        this.txt_next.runs = Html.toEle(next ? this.textOf(next, false) : Lang.get('已满级'));
        this.txt_now.align = now ? 'left' : 'center';
        this.txt_next.align = next ? 'left' : 'center';
    }

    override dispose(): void {
        this.pet.dispose();
        this.mount?.dispose();
        super.dispose();
    }

    private textOf(row: Row<'gongmingsuit'>, isActive: boolean): string {
        const levels = [gd.chongWu.getZuoQiLv(), gd.chongWu.getChongWuLevel()];
        const needed = readNumbers(row.gongmingSuit);
        const names = row.posName.split('#').map((name, at) => {
            // Needs and levels are matched by position, mount first and pet second. Needs of 3 and
            // 5 against levels 4 and 2 colour the first name good and the second bad.
            const isMet = (needed[at] ?? 0) <= (levels[at] ?? 0);
            return isActive ? name : styled(name, isMet ? TextStyle.good : TextStyle.bad);
        });
        // Careers count from 1, so career 2 takes the second part; a career without its own part
        // gets the first.
        const effects = row.desc.split('|');
        return [
            styled(`共鸣等级${row.level}级：`, NAME) +
                (isActive ? Lang.get('已激活') : styled('未激活', TextStyle.bad)),
            names.join('    '),
            effects[gd.player.career - 1] ?? effects[0] ?? '',
        ].join('<br>');
    }
}
