using System.Numerics;
using Engine;

namespace Game;

/// <summary>An area in front of a hero who is only looked at: dragging turns the hero, a click lets it show off.</summary>
public sealed class RotateTrgetObject : Component, IDrag, IClick
{
    /// <summary>Lets each hero who comes show off at once.</summary>
    public bool onSetTargetPlayAnimtionAndAudio;

    /// <summary>False keeps the next one who comes quiet.</summary>
    public bool playAnimAndAudioThisTime = true;

    private SceneObject? mTarget;

    /// <summary>The hero who is turned.</summary>
    public SceneObject? Target
    {
        get => mTarget.OrNone();
        set
        {
            mTarget = value;
            if (onSetTargetPlayAnimtionAndAudio && playAnimAndAudioThisTime && value is not null)
                Run(Greet(value));
            playAnimAndAudioThisTime = true;
        }
    }

    /// <summary>Turns the hero by one degree a unit, so that its front follows the pointer.</summary>
    public void OnDrag(Vector2 delta)
    {
        if (Target is { } target)
            target.LocalRotation *= Turn.FromDegrees(new Vector3(0, -delta.X, 0));
    }

    public void OnDrag(Pointer pointer) => OnDrag(pointer.Moved);

    public void OnPointerClick(Pointer pointer)
    {
        if (Target is not { } target || pointer.IsDragging)
            return;
        UIManager.Instance.PlayerAudioOnClickButton();
        target.Get<HeroAnimations>()?.RandomPlaySingleAnimation(true);
    }

    void IDrag.OnBeginDrag(Pointer pointer)
    {
    }

    void IDrag.OnEndDrag(Pointer pointer)
    {
    }

    private static IEnumerator<Wait?> Greet(SceneObject hero)
    {
        yield return null;
        if (hero.Exists())
            hero.Get<HeroAnimations>()?.RandomPlaySingleAnimation(true);
    }
}
