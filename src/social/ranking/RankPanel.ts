import type { BoardRow, In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { Button } from '#kit/Button';
import { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { RadioButton } from '#kit/RadioButton';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { ChatModel } from '#net/messages/groups/ChatModel';
import { RankModel } from '#net/messages/groups/RankModel';
import { makeNamed } from '#ui/classes';
import { UIBase } from '#ui/UIBase';
import { BOARDS, type RankEntry } from './boards';
import { RankItemRender } from './RankItemRender';

/** Messages. */
const [BOARD, ROWS, OTHER_PLAYER] = [26002, 26006, 6007];
/** From where somebody is looked at: the list, or the button that opens all about him. */
const Look = { row: 2, button: 3 } as const;
/** Both ask for the chosen one, and the second question may come before the first one's answer. */
const ASKED: readonly number[] = Object.values(Look);
const TOWER = { type: 16, condition: 90003 };
const FIRE = { type: 18, setting: 43477 };
const CAREERS = ['全部', '战士', '法师', '道士'];
const ALL = 0;
const OPEN = 180;
/** The size of texts on the page, which is drawn smaller than it is. */
const READABLE = 27;
/** Where they find room for that. */
const TEXTS = { txt_name: 379, txt_power: 408 };
const SETS = ['btn_wentao', 'btn_wulue', 'btn_jzzy', 'btn_lb', 'btn_sx', 'btn_xz', 'btn_sj'];

/** The boards of the server, and what the chosen player wears. */
export class RankPanel extends skinned(UIBase, 'RankPanelSkin') {
    curRankType = BOARDS[0]?.type ?? 1;
    /** 0: all. */
    curCareer = ALL;
    /** The board as it came. */
    data: BoardRow[] = [];
    /** What the chosen player wears. */
    page: UIBase | null = null;
    private readonly types = new RadioGroup();
    private readonly careers = new RadioGroup();

    override myCreated(): void {
        super.myCreated();
        this.list_rank.itemRenderer = RankItemRender;
        for (const { type, title } of BOARDS) this.addChoice(this.grp_types, this.types, title, type, 'tab_off');
        for (const [career, title] of CAREERS.entries())
            this.addChoice(this.grp_careers, this.careers, title, career, 'btn_bronze_s');
        this.types.selectedValue = this.curRankType;
        this.hold(this.types.onChange(type => this.switchTo(Number(type))));
        this.hold(this.careers.onChange(career => this.filter(Number(career))));
        const rows = this.list_rank as List<RankEntry>;
        this.hold(rows.onItemTap(({ uid }) => gd.chat.sendGetPlayerInfo(uid, Look.row)));
        this.addAutoEventListener(this.toggleCareers, this.grp_career);
        this.addAutoEventListener(() => {
            const chosen = rows.selectedItem;
            if (chosen) gd.chat.sendGetPlayerInfo(chosen.uid, Look.button);
        }, this.btn_role);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(RankModel.ins(), ChatModel.ins());
        RankModel.ins().send1(this.curRankType);
        const isOpen = (type: number): boolean =>
            type === TOWER.type
                ? Logic.checkCondition(TOWER.condition)
                : type !== FIRE.type || Logic.checkCondition(globalText(FIRE.setting));
        for (const button of this.types.buttons) button.visible = button.includeInLayout = isOpen(Number(button.value));
        this.updateData([]);
    }

    override closed(): void {
        this.releasePage();
        uim.hide(UIType.OtherRolePop);
        super.closed();
    }

    /** Messages of the boards, and of the player who was asked about. */
    override update(id: number, data?: unknown): void {
        if (id === BOARD) this.updateData((data as In<26002>).rankDataBean);
        else if (id === ROWS) this.updateData(data as In<26006>);
        else if (id === OTHER_PLAYER && ASKED.includes(gd.chat.from)) this.showEquipment(data as In<6007>);
    }

    private updateData(rows: readonly (BoardRow | null)[]): void {
        const board = BOARDS.find(({ type }) => type === this.curRankType);
        this.releasePage();
        this.data = rows.filter(row => row !== null);
        this.txt_header.text = Lang.get(board?.header ?? '');
        if (board?.hasCareers !== undefined) this.grp_career.visible = board.hasCareers;
        if (board?.hasCareers === false) this.curCareer = ALL;
        const shown = this.data
            .filter(({ career }) => !this.grp_career.visible || this.curCareer === ALL || career === this.curCareer)
            .map((row, at): RankEntry => ({ ...row, nPaiming: at + 1, rankType: this.curRankType }));
        this.scr.stop();
        this.scr.scrollTo({ y: 0 });
        this.list_rank.items = shown;
        this.list_rank.selectedIndex = 0;
        this.txt_none.visible = this.grp_none.visible = !shown.length;
        this.btn_role.visible = shown.length > 0;
        this.closeCareers();
        const own = shown.find(({ uid }) => uid.equals(gd.player.uid));
        this.txt_own.text = Lang.get('我的排名：') + (own?.nPaiming ?? Lang.get('未上榜'));
        const [first] = shown;
        if (first) gd.chat.sendGetPlayerInfo(first.uid, Look.row);
    }

    private switchTo(type: number): void {
        if (type === this.curRankType) return;
        this.curRankType = type;
        RankModel.ins().send1(type);
    }

    private filter(career: number): void {
        this.curCareer = career;
        this.updateData(this.data);
    }

    private toggleCareers(): void {
        const isOpen = !this.grp_pick.visible;
        this.closeCareers();
        this.grp_pick.visible = isOpen;
        this.img_arrow.rotation = isOpen ? OPEN : 0;
    }

    private closeCareers(): void {
        this.careers.selectedValue = this.curCareer;
        this.txt_career.text = Lang.get(CAREERS[this.curCareer] ?? '');
        this.grp_pick.visible = false;
        this.img_arrow.rotation = 0;
    }

    private showEquipment(player: In<6007>): void {
        gd.player.otherPlayer = player;
        gd.player.setOtherPlayerEquip(player.equipItemBeanList);
        gd.player.setOtherPlayerLingGen(player.lingGenInfoBean);
        this.releasePage();
        this.page = makeNamed('OtherRolePop_zb', UIBase);
        if (!this.page) return;
        this.grp_equip.addChild(this.page).show();
        for (const [text, top] of Object.entries(TEXTS))
            Object.assign(this.page.part(Label, text), { size: READABLE, top });
        for (const button of SETS)
            Object.assign(this.page.part(Button, button).caption, { size: READABLE, left: 0, right: 0 });
        this.page.scaleX = this.page.scaleY = this.grp_equip.width / this.page.width;
    }

    private releasePage(): void {
        this.page?.preDis();
        this.page = null;
    }

    private addChoice(
        parent: typeof this.grp_types,
        group: RadioGroup,
        title: string,
        value: number,
        source: string,
    ): void {
        const button = parent.addChild(new RadioButton(Lang.get(title), source));
        Object.assign(button, { group, value, width: 104, height: 42 }).caption.size = 18;
    }
}
