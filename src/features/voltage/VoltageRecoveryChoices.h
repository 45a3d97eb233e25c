#pragma once

enum class VoltageRecoveryChoices { Cancel, UseItem, UseDiamond, Rehearsal };
