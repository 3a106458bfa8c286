interface Size {
  width: number;
  height: number;
}

/** The largest part of a picture with the wanted proportions, from its middle: a picture is never stretched. */
export function centerCrop({ height, width }: Size, target: Size): Size & { originX: number; originY: number } {
  const ratio = target.width / target.height;
  const cut =
    width / height > ratio
      ? { width: Math.min(width, Math.round(height * ratio)), height }
      : { width, height: Math.min(height, Math.round(width / ratio)) };
  return { ...cut, originX: Math.floor((width - cut.width) / 2), originY: Math.floor((height - cut.height) / 2) };
}
