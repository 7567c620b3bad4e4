import type { Dict } from '#core/Dict';

/** Numbers that all parts of the world share. Speeds are pixels per 1/60 s. */
export class GameDefine {
    /** Size of a ground picture. */
    static MAP_TILE_WIDTH = 512;
    static MAP_TILE_HEIGHT = 256;
    /** Size of a walking cell. */
    static MAP_GRID_WIDTH = 48;
    static MAP_GRID_HEIGHT = 32;
    static MAP_NODE_CACHE = 1000;
    /** Most ground pictures in memory; weak devices lower it. */
    static MAX_MAP_CACHE = 40;
    /** How far above its caster's feet a bullet starts. */
    static SKILL_HitTestY = 60;
    static Effect_Wait_Time = 500;
    static BottomBorder = 125;
    static STAGE_LEVEL_COUNT = 10;
    static SCALE_EFFECT = 1;
    static SCALE_MONSTER = 1;
    static SCALE_WING = 1;
    static POS_SCALE_EFFECT = 1;
    static POS_SCALE_MONSTER = 1;
    static POS_SCALE_WING = 1;
    static POS_SCALE_WEB_PLAYER = 1.2;
    /** A player's step of two cells. */
    static RUN_SPEED = 3.7;
    /** A player's step of one cell. */
    static Walk_SPEED = 3.4;
    /** A monster's walk; it runs at twice this. */
    static MWalk_SPEED = 1.48;
    static Minion_SPEED = 2.7;
    static NPC_PANEL_DIR = 3;
    static AttributeScales: Dict<number> = {};
    static HatArr: number[] = [];
    static AttackDelay = 400;
    static AttackDelay2 = 510;
    static logstr: string[] = [];
}
