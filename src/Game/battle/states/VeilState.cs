using Engine;

namespace Game;

/// <summary>Makes the unit's models see-through, or hides an enemy with its life bar altogether.</summary>
public abstract class VeilState : StateBase
{
    private const float Faint = 100 / 255f;

    /// <summary>Parts of some models that shine through as they are.</summary>
    protected static readonly string[] Sparks =
    [
        "NotifyPanel(Clone)", "Q02", "X01", "Z01", "Z02", "Z03", "Z04", "haojiao", "haojiaojuqi01", "haojiaojuqi02",
        "haojiaojuqi03", "haojiaojuqi04",
    ];

    private readonly List<Renderer> renderers = [];
    private bool isHidden;

    protected virtual string invisibleShader => "Transparent/Diffuse";

    /// <summary>Objects whose look is left alone.</summary>
    protected virtual string[] notifyPanelList => Sparks;

    /// <summary>Enemies are not to be seen at all.</summary>
    protected virtual bool HidesEnemies => true;

    public void setState(float fStateTime)
    {
        if (!IsDecidedHere())
            return;
        renderers.Clear();
        Object.GetInChildren(renderers);
        renderers.RemoveAll(r => notifyPanelList.Contains(r.Object.Name));
        Begin(StateKind.Buff, fStateTime);
        onInvisible();
    }

    /// <summary>Shows the unit so, in every step: something else may have changed its look.</summary>
    public virtual void onInvisible()
    {
        isHidden = HidesEnemies && Actor is { mType: ActorType.AT_Enemy };
        foreach (var renderer in renderers)
            (renderer.Look.Name, renderer.Look.Color) = (invisibleShader, Color.White.WithAlpha(isHidden ? 0 : Faint));
        if (isHidden)
            ShowLifeBar(0);
    }

    protected override void OnStateStep()
    {
        base.OnStateStep();
        if (mbStart)
            onInvisible();
    }

    protected override void Undo()
    {
        foreach (var renderer in renderers)
            (renderer.Look.Name, renderer.Look.Color) = (renderer.SharedLook.Name, renderer.SharedLook.Color);
        if (isHidden)
            ShowLifeBar(1);
    }

    private void ShowLifeBar(float alpha)
    {
        if (Actor?.mLifeBar is { Object.IsDestroyed: false } bar)
            bar.Object.GetOrAdd<Fade>().Alpha = alpha;
    }
}
