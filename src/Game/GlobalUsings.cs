// The log, the message bus, files, records and requests: every part of the game stands on them.
global using Game.Core;
