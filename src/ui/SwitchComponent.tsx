import { useEffect, useRef, useState } from 'react';
import { Animated, PanResponder, Pressable, StyleSheet } from 'react-native';
import { pressedBySpace } from './pressedByKey';

interface SwitchComponentProps {
  value: boolean;
  /** Fit for a state setter: a tap passes what flips the value, a drag the value itself. */
  onChange: (next: boolean | ((previous: boolean) => boolean)) => void;
  /** Whenever one of these changes, the knob returns to what `value` says. */
  toggleVisible?: unknown;
  modalVisible?: unknown;
  /** The knob waits for `value` to change in place of moving with the tap. */
  type?: boolean | string;
  /** The words beside it. */
  label?: string;
  testID?: string;
}

export const SwitchComponent = ({
  value,
  onChange,
  toggleVisible,
  modalVisible,
  type,
  label,
  testID = label,
}: SwitchComponentProps) => {
  const [offset] = useState(() => new Animated.Value(value ? travel : 0));
  const report = useRef((_isOn: boolean) => {});
  useEffect(() => {
    // A drag that ends where it began has changed nothing.
    report.current = (isOn) => isOn !== value && onChange(isOn);
  });
  useEffect(() => {
    spring(offset, value ? travel : 0);
  }, [offset, value, toggleVisible, modalVisible]);
  const [drag] = useState(() => followFinger(offset, (isOn) => report.current(isOn)));

  const tap = () => {
    onChange((previous) => !previous);
    if (!type) spring(offset, value ? 0 : travel);
  };

  return (
    <Animated.View {...drag.panHandlers} style={styles.box}>
      <Pressable
        {...pressedBySpace}
        role="switch"
        aria-checked={value}
        testID={testID}
        aria-label={label}
        hitSlop={8}
        onPress={tap}
      >
        <Animated.View style={[styles.track, { borderColor: between(offset, 50) }]}>
          <Animated.View
            style={[
              styles.knob,
              {
                backgroundColor: between(offset, travel),
                width: offset.interpolate({
                  inputRange: [0, travel / 3, travel],
                  outputRange: [knob, knob * 1.25, knob],
                  extrapolate: 'clamp',
                }),
                transform: [{ translateX: offset }],
              },
            ]}
          />
        </Animated.View>
      </Pressable>
    </Animated.View>
  );
};

const knob = 18;
const travel = 24;

const spring = (offset: Animated.Value, toValue: number) =>
  Animated.spring(offset, {
    toValue,
    mass: 0.2,
    stiffness: 100,
    damping: 7,
    restDisplacementThreshold: 0.1,
    restSpeedThreshold: 2,
    useNativeDriver: false,
  }).start();

/** From the colour of off to the colour of on. */
const between = (offset: Animated.Value, on: number) =>
  offset.interpolate({ inputRange: [0, on], outputRange: ['#3C485E', '#376DC8'], extrapolate: 'clamp' });

const followFinger = (offset: Animated.Value, report: (isOn: boolean) => void) => {
  let start = 0;
  const at = (dx: number) => Math.min(travel, Math.max(0, start + dx));
  const letGo = (dx: number, speed: number) => {
    // A fling counts for where it would have carried the knob.
    const isOn = at(dx) + speed * 100 > travel / 2;
    spring(offset, isOn ? travel : 0);
    report(isOn);
  };
  return PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 3 && Math.abs(dx) > Math.abs(dy),
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => offset.stopAnimation((value) => (start = value)),
    onPanResponderMove: (_, { dx }) => offset.setValue(at(dx)),
    onPanResponderRelease: (_, { dx, vx }) => letGo(dx, vx),
    onPanResponderTerminate: (_, { dx }) => letGo(dx, 0),
  });
};

const styles = StyleSheet.create({
  box: {
    alignSelf: 'flex-end',
    paddingLeft: 4,
    paddingTop: 4,
    paddingBottom: 4,
    // In a browser the finger on the knob would turn the page as well.
    ...({ touchAction: 'pan-y' } as object),
  },
  track: {
    width: 50,
    height: 25,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 999,
  },
  knob: { height: knob, marginLeft: 3, borderRadius: knob, elevation: 18 },
});
