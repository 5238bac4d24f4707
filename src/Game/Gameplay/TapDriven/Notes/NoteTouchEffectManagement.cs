/*
 * Keeps a pool of particle lights, one for each note under a finger. An idle light waits in free;
 * OnTouchDown moves it to used under the note's node, and OnTouchUp stops it and puts it back.
 */
using System.Numerics;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>Lends each touched note a light and takes it back at the release.</summary>
public sealed class NoteTouchEffectManagement
{
    private const float Aside = 100;

    private readonly Camera2D camera;
    private readonly Particles template;
    private readonly Queue<Particles> free = [];
    private readonly Dictionary<Node, Particles> used = [];

    public NoteTouchEffectManagement(Camera2D camera, Particles template)
    {
        (this.camera, this.template) = (camera, template);
        // The template is itself the first light, so copies are made only when several notes are
        // held at once.
        free.Enqueue(template);
    }

    public void OnTouchDown(Node note, TouchCover touch)
    {
        // A note touched twice gives back its first light, which would otherwise be overwritten in
        // used and never return to free.
        OnTouchUp(note);
        var effect = free.Count > 0 ? free.Dequeue() : ExtendedGameObject.Instantiate(template, template.Node.Parent);
        effect.Node.Position = new Vector3(camera.ScreenToWorld(new Vector2(touch.position.X, touch.position.Y)), 0);
        effect.Play();
        used[note] = effect;
    }

    public void OnTouchUp(Node note)
    {
        if (!used.Remove(note, out var effect)) return;
        effect.Stop();
        free.Enqueue(effect);
    }

    /// <summary>Parks the lights beside the view.</summary>
    public void OnGameReset()
    {
        // Only idle lights are moved; one still lent to a note keeps its place.
        var middle = camera.Node.Position;
        foreach (var effect in free)
            effect.Node.Position = new Vector3(middle.X - (template.Node.LocalScale.X + Aside), middle.Y, 0);
    }
}
