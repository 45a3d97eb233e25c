"""The pictures of the title screen, which ship with the program."""
from pictures import title
from studio.job import Job


def packaged():
    yield Job("title/key.png", title.keyPicture)
    yield Job("title/logo.png", title.logo)
    yield Job("title/company.png", title.companyLogo)
    yield Job("places/dam.png", title.terrace)
    yield Job("places/club.png", title.substation)
