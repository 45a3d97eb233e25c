"""How everybody stands about, and what everybody does on stage."""
from dataclasses import dataclass


@dataclass(frozen=True)
class Habits:
    standing: str  # names of poses
    playing: str
    mood: str = "joy"  # on stage


HABITS = {
    "loko": Habits("hip", "sing", "wink"),
    "amo": Habits("peace", "bass"),
    "xiaoman": Habits("pocket", "hooray"),
    "zhengzhong": Habits("behind", "stand", "happy"),
    "shenwu": Habits("pocket", "sing", "sing"),
    "guyao": Habits("watch", "keys", "normal"),
    "xingyi": Habits("shy", "keys"),
    "wenjing": Habits("hip", "decks", "cool"),
    "weiyang": Habits("hip", "guitar", "fired"),
    "qingbo": Habits("crossed", "bass", "cool"),
    "gaojun": Habits("pocket", "drums"),
    "lizheng": Habits("crossed", "zither", "joy"),
    "miduo": Habits("wave", "sing", "happy"),
    "laoxia": Habits("hip", "trumpet", "rest"),
    "duluo": Habits("laugh", "sing", "happy"),
    "chidao": Habits("watch", "keys", "rest"),
    "ouyang": Habits("crossed", "bass"),
    "jilan": Habits("pocket", "keys", "cool"),
    "yinan": Habits("offer", "sing", "wink"),
    "yuyue": Habits("wave", "drums", "happy"),
    "yijun": Habits("hip", "drums", "fired"),
    "jiahao": Habits("wave", "sing", "happy"),
    "yating": Habits("offer", "keys", "wink"),
    "xiaoshu": Habits("crossed", "melodica"),
    "hewan": Habits("offer", "sing"),
    "yuetao": Habits("behind", "point", "rest"),
    "yetang": Habits("shy", "decks", "normal"),
    "nijie": Habits("hip", "wave"),
    "niliang": Habits("peace", "guitar", "wink"),
}
