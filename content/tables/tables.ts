import type { TableName } from '#core/tables/Row';
import { withFeatures } from '../features';
import { furtherRows } from '../maps/further';
import { activities, activityButtons, activityGoals, dailyPay, onlineGifts } from './activities';
import { attributes } from './attributes';
import * as bosses from './bosses';
import * as casting from './casting';
import { conditions } from './conditions';
import { constants } from './constants';
import { effects } from './effects';
import { elixirs, elixirTiers } from './elixirs';
import * as extreme from './extreme';
import { fate, fateTotals, sticks } from './fate';
import { global } from './global';
import { glorySuits } from './glory';
import * as guilds from './guilds';
import { guildGoals, guildTasks } from './guildTasks';
import { hosting } from './hosting';
import { huntGoals, huntRules, hunts } from './hunts';
import { items } from './items/items';
import { lang } from './lang';
import { lookLevels, looks } from './looks';
import { magicRecipes, magicSlots } from './magic';
import { manual, stronger } from './manual';
import { monsters } from './monsters';
import { mysteries } from './mystery';
import { mapNpcs, npcs } from './npcs';
import { openLevel } from './openLevel';
import * as others from './others';
import * as outfits from './outfits';
import * as packs from './packs';
import * as pets from './pets';
import * as ranks from './ranks';
import { recharges } from './recharges';
import { sectSkills } from './sectSkills';
import { signaturePlaces, signatures } from './signatures';
import * as skillGrowth from './skillGrowth';
import * as skills from './skills';
import { skillTexts } from './skillTexts';
import * as special from './specialGear';
import { strengthening, strengtheningSuits } from './strengthening';
import { quickRecipes, randomRecipes, recipes, recipesById } from './synthesis';
import type { Written } from './table';
import { goals, guideSteps, guides, tasks } from './tasks';
import { textstyle } from './textstyle';
import { tipsBox } from './tipsBox';
import * as trade from './trade';
import { trainingRooms } from './training';
import { upgrades } from './upgrades';
import { links, ways } from './ways';
import { weeklyGoals, weeklyLines, weeklyTasks } from './weekly';
import * as world from './world';

/** The tables that the client reads, by the names it knows them by. All others stay empty. */
export const tables = withFeatures({
    activebuttons: activityButtons,
    activitygoals: activityGoals,
    activitys: { ...activities, ...packs.sales, ...extreme.challengeActivity },
    announce: others.announcements,
    attribute_score: attributes,
    baoDiZhuanPan: guilds.wheelPrizes,
    bossTiaoZhan: bosses.bossLists,
    box: { ...trade.boxes, ...bosses.spoils },
    bailianCfgs: special.refining,
    buff: skills.buffs,
    buweiQianghua: strengthening,
    buweiSuit: strengtheningSuits,
    bufferEffects: skills.buffEffects,
    chongWu: pets.companions,
    chouqian: sticks,
    compound: recipes,
    compound2: randomRecipes,
    compound_id: recipesById,
    conditions,
    cover: casting.insurances,
    cuitiDanYaocfgs: elixirTiers,
    cuitiPoint: elixirs,
    dailypay: dailyPay,
    damage: skills.damage,
    deliver: { ...world.teleports, ...bosses.waysToBosses },
    douqi: ranks.fightingSpirits,
    duplicate: { ...bosses.bossInstances, ...extreme.challengeInstance },
    effect: effects,
    equipDuanzao: casting.forging,
    event: world.events,
    fabaohecheng: magicRecipes,
    fate,
    fatenum: fateTotals,
    fabaokong: magicSlots,
    global,
    goals: { ...goals, ...huntGoals, ...weeklyGoals, ...guildGoals },
    guanzhi: ranks.officialRanks,
    guideCfg: guides,
    guideStepCfg: guideSteps,
    guildConfigs: guilds.guildActivities,
    hosting,
    huishou: trade.recycling,
    iconLinker: links,
    hundunDic: casting.spirits,
    jingjietab: bosses.treasureMaps,
    jixianRankCfg: extreme.rankRewards,
    jixianShanghaiCfg: extreme.damageBands,
    killVip: others.artifactLevels,
    jingjie: ranks.realms,
    lang,
    liangongfang: trainingRooms,
    longhunronghe: outfits.fusions,
    longhunsuit: outfits.outfitSuits,
    map: { ...world.maps, ...bosses.lairs, ...furtherRows() },
    mapPlay: bosses.bossMaps,
    mapnpc: mapNpcs,
    menpaiskill: sectSkills,
    minimap: { ...world.mapPoints, ...bosses.lairPoints },
    monster: monsters,
    monsterWave: extreme.challengeWave,
    monsterSkillEffects: skills.monsterSkillEffects,
    npc: npcs,
    onlineTime: onlineGifts,
    open_level: openLevel,
    patrolMap: others.patrols,
    petEquipStreng: pets.petStrengths,
    petSkill: pets.petSkills,
    pickup: others.pickup,
    shenbinggaizao: special.remoulding,
    shenbingtaozhuang: special.remouldedSets,
    shenbingzhuhun: casting.infusions,
    shenbingzhuhunsuit: casting.infusionSuits,
    purchase: packs.purchases,
    recharge: { ...recharges, ...packs.packProducts },
    qianghuashoujue: pets.petArts,
    rongyaosuitCfg: glorySuits,
    shenzhuduanzaoSuitCfgs: special.refinedSets,
    skill: skills.skills,
    skillEffects: skills.skillEffects,
    skillawareness: { ...skillTexts, ...skillGrowth.awakenings },
    skillawarenesssuit: skillGrowth.awakeningSuits,
    skilljinjie: skillGrowth.inscriptions,
    skilljinjieSuit: skillGrowth.inscriptionSuits,
    skills_condition: skills.skillLevels,
    soundnormal: world.sounds,
    shenMiStore: mysteries,
    supervip: others.channels,
    store: trade.store,
    storeClass: trade.stores,
    stronger,
    symbol: others.symbols,
    qianming: signatures,
    qianmingbuwei: signaturePlaces,
    quicksynthesis: quickRecipes,
    sysevents: world.mapEvents,
    task: { ...tasks, ...hunts, ...guildTasks },
    taskparameter: huntRules,
    tejiecuilian: special.tempering,
    textstyle,
    tipsBox,
    titanCfg: special.divineStonePrices,
    title: looks,
    titlelevel: lookLevels,
    tutengCfg: guilds.totems,
    union: guilds.guildLevels,
    unionJuanXianCfgs: guilds.donations,
    wayGeter: ways,
    woyaobianqiang: upgrades,
    xuanShang: bosses.bounties,
    xinfa: special.gemSeries,
    xinfa2: special.gemTiers,
    zhouchang: weeklyTasks,
    zhouchangreward: weeklyLines,
    zn: manual,
} satisfies { [N in TableName]?: Written<N> });

// in an instance only the fight counts: all buttons make room for it
for (const button of Object.values(tables.activebuttons)) button.minimize ??= 1;

/** Tables that are read by position or hold no rows. */
export const plainTables = { item: items, constants };
