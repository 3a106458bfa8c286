interface Size {
  width: number;
  height: number;
}

/**
 * Returns the largest area in the middle of a picture that has the target's aspect ratio. The picture is cropped and never
 * distorted.
 */
export function centerCrop({ height, width }: Size, target: Size): Size & { originX: number; originY: number } {
  const ratio = target.width / target.height;
  const cut =
    width / height > ratio
      ? { width: Math.min(width, Math.round(height * ratio)), height }
      : { width, height: Math.min(height, Math.round(width / ratio)) };
  return { ...cut, originX: Math.floor((width - cut.width) / 2), originY: Math.floor((height - cut.height) / 2) };
}
