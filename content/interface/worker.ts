/*
 * Runs in a worker thread and answers job numbers with files.
 */
import { workerData } from 'node:worker_threads';
import { gameJobs, type ShownNames } from './game';
import { serveJobs } from './threads';

serveJobs(gameJobs(workerData as ShownNames));
