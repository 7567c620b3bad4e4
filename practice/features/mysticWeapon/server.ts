/*
 * Answers request 265001 with the constant first row; without a player nothing is sent.
 */
import { feature } from '../../game/feature';
import { FIRST } from './content';

export default feature({
    requests: {
        265001({ player }) {
            player?.session.send(265003, FIRST);
        },
    },
});
