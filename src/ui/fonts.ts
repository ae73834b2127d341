import { Caveat_700Bold } from '@expo-google-fonts/caveat/700Bold';
import { Manrope_400Regular } from '@expo-google-fonts/manrope/400Regular';
import { Manrope_500Medium } from '@expo-google-fonts/manrope/500Medium';
import { Manrope_700Bold } from '@expo-google-fonts/manrope/700Bold';
import { Manrope_800ExtraBold } from '@expo-google-fonts/manrope/800ExtraBold';
import { type FontSource, loadAsync } from 'expo-font';
import { type FontWeight, manropeFaces } from './fontFaces';

/** Makes every face of the app known: draw the first text after it. Without the files the system's font serves. */
export const loadFonts = async () => {
  const faces: Record<string, FontSource> = { 'Caveat-Bold': Caveat_700Bold };
  for (const [face, weight] of Object.entries(manropeFaces)) faces[face] = files[weight];
  await loadAsync(faces).catch(() => undefined);
};

const files: Record<FontWeight, FontSource> = {
  400: Manrope_400Regular,
  500: Manrope_500Medium,
  700: Manrope_700Bold,
  800: Manrope_800ExtraBold,
};
