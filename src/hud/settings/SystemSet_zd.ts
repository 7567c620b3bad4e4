import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif, type NotifArgs } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { Setting } from '#core/registries/Setting';
import type { Row } from '#core/tables/Row';
import { flipSetting, writeSetting } from '#core/writeSetting';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { levelOf } from '#world/ai/skills';
import { CHOSEN, SWITCHED } from './fightSkills';
import type { FightSkill } from './GuaJiZhanDouItem';
import { SettingSlider } from './SettingSlider';

/** Heights of the skills, with and without the choices below them. */
const [HALF, WHOLE] = [300, 530];
/** Basic attacks, scrolls that are bought when none is left, and the calls of two warrior skills. */
const CHECKS = [
    { id: 1222, str: '没有技能时使用普通攻击' },
    { id: 1180, str: '自动购买随机石' },
];
const CALLS = [
    { id: 1210, skillId: 11061 },
    { id: 1211, skillId: 11081 },
];

class ChoiceCell extends skinned(ItemRenderer<{ id: number; text: string }>, 'SystemSet_zdSkin.list_chosen') {
    protected override dataChanged(): void {
        const { id = 0, text = '' } = this.data ?? {};
        const icon = cm.skill[gd.player.settingDic[id]?.value ?? 0]?.icon.split('#')[0];
        this.txt_what.text = Lang.get(text);
        this.img_icon.source = icon ? ResUrl.url(icon, ResKind.skill) : '';
    }
}

/** What auto-fight casts, and the map on which it goes on by itself. */
export class SystemSet_zd extends skinned(UIBase, 'SystemSet_zdSkin') {
    private deaths: SettingSlider | null = null;

    override myCreated(): void {
        super.myCreated();
        this.list_chosen.itemRenderer = ChoiceCell;
        this.hold(this.list_chosen.onItemTap(() => this.showSkills()));
        this.hold(this.list_checks.onItemTap(item => flipSetting((item as { id: number }).id)));
        const { txt } = this.check_deaths;
        this.deaths = new SettingSlider(this.slider_deaths, txt, Setting.superFightDeaths, times =>
            Lang.get('死亡{0}次后停止', times),
        );
        this.addAutoEventListener(() => flipSetting(Setting.superFightDeaths), this.check_deaths);
        this.addAutoEventListener(this.switchSuperFight, this.check_super);
        this.addAutoEventListener(() => this.changeMap(-1), this.btn_before);
        this.addAutoEventListener(() => this.changeMap(1), this.btn_next);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.skill);
        this.list_chosen.selectedIndex = -1;
        this.showSettings();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.settingChanged || id === Notif.skillsChanged) this.redraw(this.showSettings);
        else if (id === Notif.fightSkillChosen) this.skillTapped(data);
    }

    private showSettings(): void {
        const { career } = gd.player;
        const calls = CALLS.filter(({ skillId }) => levelOf(skillId) > 0);
        this.list_checks.items = [
            ...CHECKS.map(({ id, str }) => ({ id, str: Lang.get(str) })),
            ...calls.map(({ id, skillId }) => ({ id, str: Lang.get('{0}喊话', cm.skill[skillId]?.name) })),
        ];
        const choices = CHOSEN[career] ?? [];
        this.grp_chosen.visible = choices.length > 0;
        this.grp_skills.height = choices.length ? HALF : WHOLE;
        this.list_chosen.items = choices;
        this.check_super.data = { id: Setting.superFight, str: Lang.get('在指定地图不停战斗') };
        const map = cm.map[gd.player.settingDic[Setting.superFight]?.value ?? 0];
        this.txt_map.text = map?.name ?? Lang.get('请选择地图');
        this.check_deaths.data = { id: Setting.superFightDeaths, str: '' };
        this.deaths?.show();
        this.showSkills();
    }

    /** The skills that are switched on and off; or, while the player fills a place, all that he can. */
    private showSkills(): void {
        const fills = this.list_chosen.selectedIndex >= 0;
        const ids = fills ? castable() : [];
        const switched = (SWITCHED[gd.player.career] ?? []).filter(([, skillId]) => cm.skill[skillId]);
        const skills: FightSkill[] = fills
            ? ids.map(id => ({ id, tips: textOf(id) }))
            : switched.map(([setting, id]) => ({
                  id,
                  tips: textOf(id),
                  isOn: gd.player.getSetState(setting) === true,
              }));
        this.txt_skills.text = Lang.get(fills ? '选择技能' : '自动施放');
        this.txt_none.text = skills.length ? '' : Lang.get('还没有学会技能');
        this.list_skills.items = skills;
    }

    private skillTapped(skillId: number): void {
        const place = CHOSEN[gd.player.career]?.[this.list_chosen.selectedIndex];
        if (place) {
            this.list_chosen.selectedIndex = -1;
            writeSetting(place.id, { state: true, value: skillId });
            this.showSkills();
        } else {
            const [setting] = SWITCHED[gd.player.career]?.find(([, id]) => id === skillId) ?? [];
            if (setting) flipSetting(setting);
        }
    }

    private switchSuperFight(): void {
        const { state = false, value = 0 } = gd.player.settingDic[Setting.superFight] ?? {};
        const here = gd.arpgInst.cfgId ? gd.map.curMapId : 0; // nobody is led out of an instance
        writeSetting(Setting.superFight, { state: !state, value: here || value || (battlefields()[0]?.id ?? 0) });
    }

    private changeMap(step: number): void {
        const maps = battlefields();
        const { value = 0 } = gd.player.settingDic[Setting.superFight] ?? {};
        const at = maps.findIndex(({ id }) => id === value);
        const next = maps[(at + step + maps.length) % maps.length] ?? maps[0];
        if (next) writeSetting(Setting.superFight, { value: next.id });
    }
}

/** Learnt skills that are not passive. */
const castable = (): number[] =>
    Object.keys(gd.skill.roleSkillObject?.skillDic ?? {})
        .map(Number)
        .filter(id => levelOf(id) > 0 && !gd.skill.checkPassiveSkill(id));

/** What a longer touch on a skill tells. */
function textOf(skillId: number): string {
    const level = levelOf(skillId);
    const cost = cm.skills_condition[skillId]?.[level || 1]?.mpCost ?? 0;
    const state = level ? Lang.get('{0}级', level) : Lang.get('未学习');
    return [`${cm.skill[skillId]?.name} ${state}`, cost ? Lang.get('消耗内力：{0}', cost) : '']
        .filter(Boolean)
        .join('<br>');
}

/** Maps to which the player may be taken, and the one he is on. */
const battlefields = (): Row<'map'>[] =>
    Object.values(cm.map).filter(
        ({ id, deliver, condition }) => id === gd.map.curMapId || (deliver && Logic.checkCondition(condition)),
    );
