import { AsyncLocalStorage } from 'node:async_hooks';
import type { Call, Change, Cloud, Feature, Fields, Reactions, Reply } from '../company/feature';
import { report } from '../report';
import type { DataSet } from './dataSet';
import type { Doc } from './documentStore';
import { bind, matchPath } from './pattern';
import { fromFields } from './plainDocument';
import { equalFields } from './values';
import { type Node, childOf, fromNode, isBranch } from './tree';

type React = (change: Change) => void | Promise<void>;
type Answer = (call: Call) => Reply | Promise<Reply>;

interface Reaction {
  pattern: string[];
  react: React;
  /** Name of the feature, for reports. */
  feature: string;
}

/** Reactions may answer what other reactions wrote, but not for ever. */
const LONGEST_CHAIN = 25;

/** Runs what the features registered: after the commit, and apart from the writer's request. */
export class ReactionRunner {
  private readonly onTree: Reaction[] = [];
  private readonly onDocuments: Reaction[] = [];
  private readonly minutes: { react: (cloud: Cloud) => void | Promise<void>; feature: string }[] = [];
  private readonly calls: { method: string; pattern: string[]; answer: Answer }[] = [];
  private readonly running = new Map<Promise<void>, Cloud>();
  private readonly chain = new AsyncLocalStorage<number>();

  constructor(features: Feature[]) {
    for (const feature of features) feature.reactions?.(this.registrarOf(feature.name));
  }

  private registrarOf(feature: string): Reactions {
    const stepsOf = (path: string) => path.split('/').filter(Boolean);
    return {
      onValue: (pattern, react) => void this.onTree.push({ pattern: stepsOf(pattern), react, feature }),
      onDocument: (pattern, react) => void this.onDocuments.push({ pattern: stepsOf(pattern), react, feature }),
      onCall: (method, path, answer) => void this.calls.push({ method, pattern: stepsOf(path), answer }),
      onMinute: (react) => void this.minutes.push({ react, feature }),
    };
  }

  watch(set: DataSet, cloud: Cloud): void {
    set.tree.watchers.add(({ before, after }) => {
      for (const reaction of this.onTree) {
        for (const { path, old, now } of differences(before, after, reaction.pattern)) {
          this.run(reaction, cloud, path, () => [fromNode(old), fromNode(now)]);
        }
      }
    });
    set.documents.watchers.add(({ changes }) => {
      for (const { name, before, after } of changes) {
        if (before && after && equalFields(before.fields, after.fields)) continue;
        const path = name.slice(set.documents.root.length + 1).split('/');
        for (const reaction of this.onDocuments) {
          if (matchPath(reaction.pattern, path)) this.run(reaction, cloud, path, () => [plain(before), plain(after)]);
        }
      }
    });
  }

  /** What is due by the data set's clock. */
  minute(cloud: Cloud): void {
    for (const { react, feature } of this.minutes) this.start(cloud, `Minute of ${feature}`, () => react(cloud));
  }

  answerFor(method: string, path: string[]): { answer: Answer; params: Record<string, string> } | undefined {
    const call = this.calls.find((one) => one.method === method && matchPath(one.pattern, path));
    return call && { answer: call.answer, params: bind(call.pattern, path) };
  }

  /** Resolves when nothing is at work any more, in one data set or in all. */
  async settled(cloud?: Cloud): Promise<void> {
    const atWork = [...this.running].filter(([, where]) => !cloud || where === cloud).map(([work]) => work);
    if (atWork.length === 0) return;
    await Promise.all(atWork);
    await this.settled(cloud);
  }

  private run(
    { pattern, react, feature }: Reaction,
    cloud: Cloud,
    at: string[],
    values: () => [unknown, unknown],
  ): void {
    const path = at.join('/');
    this.start(cloud, `Reaction of ${feature} to ${path}`, () => {
      const [before, after] = values() as [Fields | null, Fields | null];
      return react({ cloud, path, params: bind(pattern, at), before, after });
    });
  }

  private start(cloud: Cloud, what: string, work: () => void | Promise<void>): void {
    const length = (this.chain.getStore() ?? 0) + 1;
    if (length > LONGEST_CHAIN) {
      report(what, new Error(`${LONGEST_CHAIN} reactions in a row answered each other; this one is left out`));
      return;
    }
    const done = new Promise<void>((resolve) => setImmediate(resolve))
      .then(() => this.chain.run(length, work))
      .catch((error: unknown) => report(what, error))
      .finally(() => this.running.delete(done));
    this.running.set(done, cloud);
  }
}

const plain = (doc: Doc | undefined) => (doc ? fromFields(doc.fields) : null);

interface Difference {
  path: string[];
  old: Node;
  now: Node;
}

/** The places that match the pattern and differ. Unchanged branches are the same object, so they cost nothing. */
function* differences(old: Node, now: Node, pattern: string[], path: string[] = []): Iterable<Difference> {
  if (old === now) return;
  const step = pattern[path.length];
  if (step === undefined) {
    yield { path, old, now };
    return;
  }
  const keys = step.startsWith('{') ? new Set([old, now].filter(isBranch).flatMap(Object.keys)) : [step];
  for (const key of keys) yield* differences(childOf(old, key), childOf(now, key), pattern, [...path, key]);
}
