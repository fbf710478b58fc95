import { debug } from '../core/debug.ts';
import { clock } from '../engine/time/Clock.ts';
import { hearing } from './hearing.ts';

// oxlint-disable-next-line no-explicit-any
export type AnswerCallback = (answer: any, id: number, param: any) => void;

/** A function that waits for an answer, and on whose behalf. */
export class CSocketCallback {
  readonly m_iTime = clock.now();

  constructor(
    private m_pCallback: AnswerCallback | null,
    private m_pTarget: object | null,
    private m_pParam: unknown = null,
  ) {}

  isExpire(): boolean {
    return hearing.hasLeftOut(this.m_iTime);
  }

  /** A view that has closed meanwhile is not called: its parts are gone. */
  call(answer: unknown, id = 0): void {
    if (this.m_pTarget && (this.m_pTarget as { m_bIsClose?: boolean }).m_bIsClose) debug('面板已经关闭！');
    else this.m_pCallback?.call(this.m_pTarget, answer, id, this.m_pParam);
  }

  clear(): void {
    this.m_pCallback = null;
    this.m_pTarget = null;
    this.m_pParam = null;
  }
}
