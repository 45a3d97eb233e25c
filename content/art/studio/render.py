"""Renders a drawing into the files of its job."""
import subprocess
from pathlib import Path


def run(folder, *command):
    subprocess.run(command, cwd=folder, check=True, stdin=subprocess.DEVNULL)


def render(drawing, cuts, folder):
    """Writes cut number n as the file named n in the folder."""
    pictures = {part: f"{part or 'whole'}.png" for part in (*drawing.parts, "")}
    for part, picture in pictures.items():
        (folder / "source.svg").write_text(drawing.parts[part] if part else drawing.svg)
        run(folder, "rsvg-convert", "source.svg", "-o", picture)

    inputs, outputs = [], []
    for number, cut in enumerate(cuts):
        picture, isJpeg = pictures[cut.part], cut.path.endswith(".jpg")
        if not (isJpeg or cut.box or cut.size):
            (folder / str(number)).hardlink_to(folder / picture)
            continue
        if picture not in inputs:
            inputs.append(picture)
        outputs += ["-map", str(inputs.index(picture)), "-vf", filtersOf(cut, isJpeg), "-threads", "1"]
        outputs += ["-c:v", "mjpeg", "-q:v", "3"] if isJpeg else ["-c:v", "png"]
        outputs += ["-f", "image2", "-update", "1", str(number)]
    if outputs:
        run(folder, "ffmpeg", "-v", "error", "-filter_threads", "1", *(word for file in inputs for word in ("-i", file)), *outputs)

    for file in Path(folder).iterdir():
        if not file.name.isdigit():
            file.unlink()


def filtersOf(cut, isJpeg):
    filters = []
    if cut.box:
        filters.append("crop={2}:{3}:{0}:{1}".format(*cut.box))
    if cut.size:
        filters.append("scale={}:{}:flags=lanczos".format(*cut.size))
    filters.append("format=yuvj444p" if isJpeg else "format=rgba")  # full colour resolution keeps thin pink lines clean
    return ",".join(filters)
