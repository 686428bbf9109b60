using System.Numerics;
using Engine;

namespace Game;

/// <summary>A cart whose ox is afraid of the dark: he goes on only while one of the heroes walks beside him.</summary>
public sealed class ShyCart : ActorBase
{
    private const float Company = 6;

    private IDisposable? fright;

    public override void Init()
    {
        fright = null;
        base.Init();
    }

    public override bool onSkillAttack(int nSkillID, SceneObject? target) => false;

    protected override void OnStep()
    {
        base.OnStep();
        if (HasCompany())
        {
            fright?.Dispose();
            fright = null;
        }
        else if (fright is null)
        {
            fright = Hold(Held.Still);
            Interrupt();
        }
    }

    private bool HasCompany()
    {
        foreach (var unit in LiveUnits.Current)
        {
            if (unit is { IsPlayerSide: true, IsHero: true, mIsAlive: true } && unit != this && Vector3.Distance(unit.Object.Position, Object.Position) <= Company)
                return true;
        }

        return false;
    }
}
