"""Reads from content/tables what pictures need. It does not check the tables, which is the job of the packer."""
import re
from functools import cache

from .folders import ROOT, contentText

FOLDER = ROOT.parent / "tables"
TOKEN = re.compile(r'"(?:\\.|[^"\\])*"|#(?:[ \t].*|$)|[=\[\]]|[^ \t\n=\[\],"]+', re.MULTILINE)


def statements(text):
    """The tokens of each statement, which is a line together with the indented lines after it."""
    lines = [line for line in text.splitlines() if line.strip() and not line.lstrip().startswith("#")]
    for statement in re.split(r"\n(?![ \t])", "\n".join(lines)):
        if tokens := [token for token in TOKEN.findall(statement) if not re.match(r"#([ \t]|$)", token)]:
            yield tokens


def takeValue(tokens):
    token = tokens.pop(0)
    if token == "[":
        values = []
        while tokens[0] != "]":
            values.append(takeValue(tokens))
        tokens.pop(0)
        return values
    if token.startswith('"'):
        return re.sub(r"\\(.)", lambda match: "\n" if match[1] == "n" else match[1], token[1:-1])
    return int(token) if re.fullmatch(r"-?\d+", token) else token


def members(tokens, columns):
    row, position = {}, iter(columns)
    while tokens:
        if tokens[1:2] == ["="]:
            name, _ = tokens.pop(0), tokens.pop(0)
        else:
            name = next(position)
        if (value := takeValue(tokens)) != "-":
            row[name.removesuffix("PrimaryKey")] = value
    return row


def rows(table):
    """The rows of a table as dictionaries, with the members that the row itself or the defaults in its file give."""
    return rowsIn(tuple(contentText(file) for file in filesOf(table)))


@cache
def filesOf(table):
    return [file.relative_to(ROOT.parent) for file in sorted([*FOLDER.rglob(f"{table}.txt"), *FOLDER.rglob(f"{table}.*.txt")])]


@cache
def rowsIn(texts):
    found = []
    for text in texts:
        columns, defaults = (), {}
        for first, *rest in statements(text):
            if first == "columns":
                columns = rest
            elif first == "default":
                defaults = {**defaults, **members(rest, ())} if rest else {}
            else:
                found.append({**defaults, **members([first, *rest], columns)})
    return found


def ids(table):
    return [row["Id"] for row in rows(table)]
