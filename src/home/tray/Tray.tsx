import { startTransition, useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { TapArea } from '#/shared/common/TapArea';
import { Toast, useToast } from '#/shared/common/Toast';
import { useSay } from '#/shared/language';
import type { UserRecord } from '#/shared/records/userRecord';
import { useBackCloses } from '#/shared/scene/hooks';
import { offsets } from '../frame/layout';
import { Answers } from './Answer';
import { Face } from './Face';
import { type Area, FACE_SIZE, faceOffsets, isDropZone } from './faceLayout';
import { useWelcomeTexts } from './forms/useWelcomeTexts';
import { Panel } from './Panel';
import { RejectZone } from './RejectZone';
import type { TrayRequest } from './requests';
import { type Submission, useTray } from './useTray';

interface Props {
  /** The user's record as last fetched. */
  record?: UserRecord;
  /** Called when the panel of a request opens or closes. */
  onAnswering: (answering: boolean) => void;
  /** Called with the number of faces when it changes. */
  onCount: (count: number) => void;
}

/** Requests from colleagues that the user can answer: faces to tap, or to drag away. */
export function Tray({ record, onAnswering, onCount }: Props) {
  const window = useWindowDimensions();
  const { tray, trayOpen } = offsets(window);
  const { answers, answering, requests, ...act } = useTray(record);
  const welcome = useWelcomeTexts(record);
  const isOpen = answering !== undefined;
  useEffect(() => startTransition(() => onAnswering(isOpen)), [onAnswering, isOpen]);
  useEffect(() => onCount(requests.length), [onCount, requests.length]);
  const rightOffsets = faceOffsets(requests.length, isOpen, window.width);
  useBackCloses(isOpen, act.close);

  const [dragged, setDragged] = useState<TrayRequest>();
  const square = useRef<View>(null);
  const dropZone = useRef<Area>(undefined);
  const drag = (request?: TrayRequest) => {
    setDragged(request);
    if (request) square.current?.measure((_x, _y, width, _h, x, y) => (dropZone.current = { x, y, width }));
  };

  const [sentRequest, showSent] = useToast<TrayRequest>();
  const send = (request: TrayRequest, submission: Submission) =>
    void act.send(request, submission).then((isSent) => {
      if (isSent && (request.kind === 'peer' || request.kind === 'checkin')) showSent(request);
    });

  return (
    <Answers.Provider value={answers}>
      {isOpen && <TapArea onTap={act.close} style={styles.veil} />}
      {answering && (
        <Panel
          key={answering.key}
          request={answering}
          top={trayOpen + FACE_SIZE}
          pointer={(rightOffsets[requests.findIndex(({ key }) => key === answering.key)] ?? 0) + FACE_SIZE / 2}
          onClose={act.close}
          welcome={welcome}
          send={(submission) => send(answering, submission)}
        />
      )}
      {requests.map((request, index) => (
        <Face
          key={request.key}
          request={request}
          right={rightOffsets[index] ?? 0}
          top={isOpen ? trayOpen : tray}
          draggable={!isOpen}
          onTap={act.openQuickFeedBack}
          onDrag={drag}
          onDrop={(dropped, at) => {
            const isRejected = isDropZone(dropZone.current, at);
            if (isRejected) act.reject(dropped);
            return isRejected;
          }}
          onDecline={(declined) => {
            act.reject(declined);
            act.forget(declined);
          }}
          onGone={act.forget}
        />
      ))}
      <RejectZone kind={dragged?.kind} square={square} />
      {sentRequest && <Sent request={sentRequest} />}
    </Answers.Provider>
  );
}

function Sent({ request: { kind, record } }: { request: TrayRequest }) {
  const say = useSay();
  const { firstname = '' } = record;
  return (
    <View style={styles.toast}>
      <Toast>
        {kind === 'peer'
          ? 'Your Peer Feedback has been submitted'
          : say(`You've successfully responded to ${firstname} check in`, `คุณได้ตอบกลับ ${firstname} เรียบร้อยแล้ว`)}
      </Toast>
    </View>
  );
}

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  toast: { position: 'absolute', left: 0, right: 0, bottom: 70, height: 100, pointerEvents: 'none' },
});
