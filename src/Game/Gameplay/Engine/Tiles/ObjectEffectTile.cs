using System.Numerics;
using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>Something that a tile shows when it is hit. Only the first of the four forms that is there counts.</summary>
public sealed class ObjectEffectTile : IInnerPart
{
    public SpriteRenderer? spriteRenderer;
    public MotionPlayer? animator;
    public string? animationStateName;
    public Particles? particle;
    public Node? gameObject;

    // Whether it is seen before the hit, and after.
    public bool defaultState = true;
    public bool hitState;

    public bool isChildOfCamera;
    public bool shouldSetPositionWhenHit;
    public bool changeAlpha;
    public float alpha;

    private Node? Place => spriteRenderer?.Node ?? animator?.Node ?? particle?.Node ?? gameObject;

    public void Setup(Node? camera)
    {
        if (spriteRenderer != null)
        {
            spriteRenderer.IsOn = defaultState;
            if (changeAlpha) spriteRenderer.Alpha = 1;
        }
        else if (animator != null) animator.IsOn = defaultState;
        else if (particle != null) particle.Stop();
        else if (gameObject != null) gameObject.IsOn = defaultState;
        else LogV2.LogError("Phai set cai gi do, spriteRenderer/animator/particle thi moi setup dc");

        if (isChildOfCamera && camera != null) Place?.SetParent(camera, keepPlace: true);
    }

    public void Hit(Vector3 position)
    {
        if (spriteRenderer != null)
        {
            spriteRenderer.IsOn = hitState;
            if (changeAlpha) spriteRenderer.Alpha = alpha;
        }
        else if (animator != null)
        {
            animator.IsOn = hitState;
            if (string.IsNullOrEmpty(animationStateName)) LogV2.LogError("Phai set animation state name thi moi play dc");
            else animator.Play(animationStateName);
        }
        else if (particle != null) particle.Play();
        else if (gameObject != null) gameObject.IsOn = hitState;
        else LogV2.LogError("Phai set cai gi do, spriteRenderer/animator/particle thi moi co hit effect dc");

        if (shouldSetPositionWhenHit && Place is { } place) place.Position = position;
    }
}
