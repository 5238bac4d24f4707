using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>The parts of the page that shows while a song loads.</summary>
internal sealed record LoadingPage(Image Cover, Label Song, Label Artist, Slider Progress, Label Percent, Label Status, Node Buttons);
