/*
 * Adds camp, leader, size and badge to the row that GuildRow draws, along with the buttons for war
 * and alliance. GuildRow works out the relation, and this class reads it from evType to decide
 * whether the buttons appear. When a war or alliance runs out, GuildRow's countdown calls
 * toInitDataBase again, which brings them back.
 */
import { cm } from '#core/cm';
import { UnionConst } from '#core/contracts/UnionContract';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { escapeText } from '#core/text/richText';
import { Vars } from '#core/Vars';
import { skinned } from '#kit/skins/skinned';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { ask } from '../../shared/ask';
import { showBadge } from '../../shared/showBadge';
import { GuildRow, RELATION } from './GuildRow';

/** "members of one extension&…" */
const EXTENSION = 37701;
const EXTRA_BADGE = 177;
const CAMP_PICTURES: Readonly<Record<number, string>> = { 1: 'word_camp_prompt_3', 2: 'word_camp_prompt_4' };
const DIPLOMATS: readonly number[] = [UnionConst.UNION_HZ, UnionConst.UNION_FHZ];

/** A guild of the server. Who leads another one can make war on it, or peace. */
export class UnionListInfoRenderer extends skinned(GuildRow, 'UnionListInfoRenderSkin') {
    protected override toInitUIInfo(): void {
        // Connects the join button, which GuildRow handles.
        super.toInitUIInfo();
        this.btn_xz.onTap(() => this.evClick(RELATION.war, '是否向行会“{0}”宣战？'));
        this.btn_jm.onTap(() => this.evClick(RELATION.alliance, '是否与行会“{0}”结为同盟？'));
    }

    protected override toInitDataBase(): void {
        // Has to come first: it resets evType and sets it for this guild, and isFree below depends
        // on it.
        super.toInitDataBase();
        const { data } = this;
        if (!data) return;
        const { zhenYing, unionLevel, leaderName, unionNum, augmentCount, unionId } = data;
        this.img_camp.source = CAMP_PICTURES[zhenYing] ?? '';
        // Taken out of the layout as well, so a guild without a camp leaves no gap.
        this.img_camp.visible = this.img_camp.includeInLayout = zhenYing > 0;
        this.txt_level.text = unionLevel;
        this.txt_leader.text = leaderName;
        // The part before the first & is the gain per extension. If it is 5, two extensions raise
        // a limit of 50 to 60.
        const more = augmentCount * Number(globalText(EXTENSION).split('&')[0]);
        this.txt_num.text = `${unionNum}/${(cm.union[unionLevel]?.member ?? 0) + more}`;
        const isExtra = Number(Vars.$channel) === EXTRA_BADGE;
        showBadge(this.grp_badge, this.txt_leader, isExtra ? data.extraBean : data.bean, isExtra);
        const { haveUnion } = gd.union;
        // Ids are objects, so they are compared with equals; === would compare references.
        const isOther = haveUnion && !unionId.equals(gd.player.unionid);
        const isFree = isOther && this.evType === RELATION.none;
        this.btn_xz.visible = this.btn_jm.visible = isFree && DIPLOMATS.includes(gd.union.getUnionPosition());
    }

    /**
     * Fills the guild's name into the question and sends the request from the callback given to
     * ask. The kind is a value of RELATION.
     */
    private evClick(kind: number, question: string): void {
        const { data } = this;
        if (data)
            ask(Lang.get(question, escapeText(data.unionName)), () => UnionModel.ins().send121(data.unionId, kind));
    }
}
