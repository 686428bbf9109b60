using Engine;

namespace Game;

/// <summary>Takes somebody's strength into custody. One blow, and he remembers whose it is.</summary>
public sealed class Collector : ConjurerKit
{
    private const float Beat = 0.5f;

    /// <summary>Shown on him, and below its owner, while he keeps it.</summary>
    public SceneObject mPurse = null!;
    public SceneObject mReceipt = null!;

    public Collector() =>
        Skills = [new(2, Take) { Warning = () => mWarning, Aims = () => Choose(Enemies(One.Range, withInvisible: false).MaxBy(static enemy => enemy.getCurDamage())) }];

    /// <summary>He has something that isn't his.</summary>
    public bool IsKeeping { get; private set; }

    public override void Init()
    {
        base.Init();
        Keep(false);
        Pulse(Withhold, 0, Beat);
    }

    public override void removeAllState()
    {
        base.removeAllState();
        Keep(false);
    }

    public void Take() => Keep(Chosen is not null);

    protected override void OnStruck(in HitInfo hit)
    {
        base.OnStruck(hit);
        Keep(false);
    }

    private void Withhold()
    {
        if (IsKeeping && Chosen is { } owner)
            ChangeAttack(owner, One, -One.EffectNumber, 2 * Beat);
        else
            Keep(false);
    }

    private void Keep(bool keeps)
    {
        IsKeeping = keeps;
        mPurse.SetActive(keeps);
        mReceipt.SetActive(keeps);
    }
}
