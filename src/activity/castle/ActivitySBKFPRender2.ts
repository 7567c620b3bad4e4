import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import type { GuildMember, In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { escapeText } from '#core/text/richText';
import { skinned } from '#kit/skins/skinned';
import { ShobakModel } from '#net/messages/groups/ShobakModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { Spoil } from './spoils';

const NAMED = TextStyle.good;
const AGREED = 1;

type Fighter = NonNullable<In<40006>['personInfos'][number]>;

export interface Candidate {
    spoil: Spoil;
    /** Who fought in the siege, or else any member of the guild. */
    value: Fighter | GuildMember;
    siege: number;
}

/** Somebody who may get a part of the spoils. */
export class ActivitySBKFPRender2 extends skinned(ItemRendererBase<Candidate>, 'ActivitySBKFPRenderSkin2') {
    protected override toInitUIInfo(): void {
        this.btn_fp.onTap(() => this.give());
    }

    protected override toInitDataBase(): void {
        const { level, score, post, name } = this.person;
        this.txt_level.text = level;
        this.txt_score.text = score;
        this.txt_post.text = gd.union.getUnionPositionLang(post);
        this.txt_name.text = name;
    }

    private get person() {
        const one = this.data?.value;
        if (!one) return { id: null, level: 0, score: 0, post: 0, name: '' };
        if ('roleName' in one)
            return { id: one.rid, level: one.level, score: one.score, post: one.unionLevel, name: one.roleName };
        return { id: one.id, level: one.memberLevel, score: 0, post: one.position, name: one.memberName };
    }

    private give(): void {
        const { data } = this;
        const { id, name } = this.person;
        const { unionid } = gd.player;
        if (!data || !id || !unionid) return;
        const { itemId, cfg, state } = data.spoil;
        if (state) return ncm.err(Lang.get('道具已分配'));
        const [thing, whom] = [cm.item[itemId]?.[ITEM.name] ?? '', escapeText(name)].map(text =>
            Html.str(text, getCol(NAMED)),
        );
        const answered = new CallBack3((answer: number) => {
            if (answer === AGREED) ShobakModel.ins().send17(id, unionid, cfg, data.siege);
        });
        const text = Lang.get('是否确定将{0}分配给{1}?', thing, whom);
        AlertDialog.showAlert(text, '', [Lang.get('取 消'), Lang.get('确 认')], answered);
    }
}
