using Engine;

namespace Game;

/// <summary>Hands on to <see cref="Sven"/> what the clips of a figure call that hangs on him.</summary>
public sealed class SvenChild : Component
{
    /// <summary>The unit whose model holds it, when nobody says otherwise.</summary>
    public Sven? mParent;

    public void onCastSkill() => mParent?.onCastSkill();

    public void onCastEnd() => mParent?.onCastEnd();

    public void CommonAttackEnd() => mParent?.CommonAttackEnd();

    public void playCommonEffect(int nIdx) => mParent?.playCommonEffect(nIdx);

    protected override void OnCreate() => mParent ??= Object.GetInParents<Sven>();
}
