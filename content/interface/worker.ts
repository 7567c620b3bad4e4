import { workerData } from 'node:worker_threads';
import { gameJobs } from './game';
import { serveJobs } from './threads';

serveJobs(gameJobs(workerData as string[]));
