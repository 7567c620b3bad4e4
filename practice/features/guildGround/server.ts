/*
 * Sets up the guild ground with 30 seats on one side and three guardians, and decides who may join
 * those inside.
 */
import { MONSTER } from '../../../content/tables/monsters';
import { GUILD_GROUND } from '../../../content/tables/places';
import { feature } from '../../game/feature';

const MEMBERS = 30;

/** Members of one guild fight side by side; each guardian pays whoever fells it. */
export default feature({
    runs: {
        [GUILD_GROUND]: {
            sides: [{ seats: MEMBERS }],
            stands: [
                { breed: MONSTER.rebelGiant, at: { x: 15, y: 20 } },
                { breed: MONSTER.bearKing, at: { x: 29, y: 20 } },
                { breed: MONSTER.rebelGiant, at: { x: 22, y: 17 } },
            ],
            // Two players without a guild would both give undefined and match, hence the first
            // test. With nobody inside the answer is false.
            welcomes({ server, people }, { role }) {
                const guild = server.guilds.of(role);
                return guild !== undefined && people.some(one => server.guilds.of(one.role) === guild);
            },
        },
    },
});
