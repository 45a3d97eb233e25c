"""The kinds of shots that movies are cut from, as filter graphs of ffmpeg.

Time is counted in beats. A movie has as many frames in each beat as FRAMES_IN_BEAT, whatever its tempo, so that every
cut falls on the music.
"""
from dataclasses import dataclass

WIDTH, HEIGHT = 1280, 720
FRAMES_IN_BEAT = 15
GROUND = "0x0C0A1C"
FONT = r"fontfile='Noto Sans CJK TC\:style=Bold'"


@dataclass(frozen=True)
class Shot:
    beats: int
    pictures: tuple  # paths in the build folder
    graph: str

    @property
    def frames(self):
        return self.beats * FRAMES_IN_BEAT

    def then(self, step):
        return Shot(self.beats, self.pictures, f"{self.graph},{step}")

    def flashed(self):
        return self.then("eq=brightness='max(0.6-0.1*n,0)':eval=frame")

    def faded_in(self):
        return self.then(f"fade=in:0:{FRAMES_IN_BEAT}")

    def faded_out(self):
        return self.then(f"fade=out:{self.frames - FRAMES_IN_BEAT - 1}:{FRAMES_IN_BEAT}")

    def captioned(self, text, size=46, colour="white", beat=0):
        """Adds a text that rises into its place, above the strip that a wide screen cuts off."""
        shown = f"clip((n-{beat * FRAMES_IN_BEAT})/6,0,1)"
        return self.then(f"drawtext={FONT}:text='{text}':fontsize={size}:fontcolor={colour}:borderw=6"
                         f":bordercolor={GROUND}:alpha='{shown}':x=(w-tw)/2:y='h-110-th+24*pow(1-{shown},2)'")

    def with_logo(self, picture):
        logo = still(len(self.pictures), "scale=800:-2", "yuva420p")
        return Shot(self.beats, self.pictures + (picture,),
                    f"{self.graph},lutyuv=y=8+val*.55[dimmed];{logo}[logo];"
                    f"[dimmed][logo]overlay=(W-w)/2:'(H-h)/2-20+40*pow(1-min(n/12,1),3)'")


def still(index, preparation, pixels="yuv420p"):
    """Prepares a picture once and then repeats it."""
    return f"[{index}]{preparation},scale=out_color_matrix=bt709:out_range=tv,format={pixels},loop=-1:1,setpts=N/FRAME_RATE/TB"


def pan(beats, picture, start, step, width=1920):
    """Moves a window over a picture that is scaled to `width`. It begins at `start` and moves by `step`, an even number
    of pixels, in each frame.
    """
    (x, y), (step_x, step_y) = start, step
    return Shot(beats, (picture,),
                f"{still(0, f'scale={width}:-2')},crop={WIDTH}:{HEIGHT}:{x}+{step_x}*n:{y}+{step_y}*n")


def line_up(beats, portraits):
    """Shows portraits side by side. They come in one after the other, in turn from above and from below."""
    width = WIDTH // len(portraits)
    graph = f"color={GROUND}:{WIDTH}x{HEIGHT}:RATE,format=yuv444p"
    for index in range(len(portraits)):
        panel = still(index, f"scale=-1:{HEIGHT + 120},crop={width - 6}:ih", "yuv444p")
        away = f"pow(1-clip((n+2-{index})/6,0,1),3)*{HEIGHT}"
        drift = f"min(n*{40 / (beats * FRAMES_IN_BEAT):.3f},40)"
        y = f"-{drift}+{away}" if index % 2 else f"-40+{drift}-{away}"
        graph += f"[row{index}];{panel}[panel{index}];[row{index}][panel{index}]"
        graph += f"overlay={index * width + 3}:'{y}':format=yuv444"
    return Shot(beats, tuple(portraits), graph)
