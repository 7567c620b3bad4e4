import { expect, it, vi } from 'vitest';
import { gd } from '#core/gd';
import { clock } from '#platform/clock';
import type { Container } from '#platform/display';
import { frame } from '#platform/frame';
import { page } from '#platform/page';
import { stage } from '#platform/stage';
import { SKILL } from '../../../content/tables/skills';
import { playGame } from '../../../tests/harness/game';
import { SceneEffectManager } from '../effects/SceneEffectManager';
import { SkillManager } from '../skills/SkillManager';

const [MAGE, FIELD, AUTO_FIGHT] = [2, 103, 1];
/** The spell that a mage casts by himself. */
const CHOSEN = 1214;
const MINUTES = 240_000;

const game = await playGame({
    career: MAGE,
    prepare(role) {
        Object.assign(role, { level: 12, skills: { [SKILL.attack]: 1, [SKILL.fireball]: 1 } });
        role.settings[CHOSEN] = { state: true, state1: false, value: SKILL.fireball, value2: 0 };
    },
});

const countViews = ({ children }: Container): number =>
    children.reduce((sum, child) => sum + countViews(child as Container), 1);

/** What could burst out when the player comes back. */
const waiting = (): number[] => [SceneEffectManager.Instance.size, SkillManager.Instance.size, countViews(stage.root)];

it.each([250, 1000])(
    'fights on by itself while the page is hidden, with a frame every %i ms, and heaps nothing up',
    beat => {
        game.travel(FIELD, 47, 21);
        const field = game.server.world.fieldOf(game.role);
        for (const monster of field.monsters.values()) if (monster.breed.isBoss) field.remove(monster); // it would take minutes
        game.role.hp = game.role.maxHp = 10_000_000;
        gd.arpgInst.setAutoFight(AUTO_FIGHT);
        game.playUnseen(MINUTES / 4);
        const before = waiting();
        vi.restoreAllMocks();
        const killed = vi.spyOn(game.server, 'killed');
        const granted = vi.spyOn(SkillManager.Instance, 'answer'); // else it would give up its prey again and again
        page.show(false);
        for (const end = clock.now + MINUTES; clock.now < end; ) frame.run(clock.now + beat, true);
        const after = waiting();
        page.show(true);
        game.play(0);
        expect(killed.mock.calls.length).toBeGreaterThan(20);
        expect(granted.mock.calls.length).toBeGreaterThan(20);
        after.forEach((count, at) => {
            expect(count).toBeLessThan(1.3 * (before[at] ?? 0) + 5);
        });
    },
);
