/*
 * Sizes a ground effect by the view range of the unit on the same object, then looks for enemies
 * each frame with the distance found on the way.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Shows how far a unit sees, and logs when an enemy comes into its sight.</summary>
public sealed class ZoneTest : Component
{
    private const float Angle = 120;

    /// <summary>How far it looks.</summary>
    public float dis = 5;

    private SceneObject? mEffect;
    private bool sees;

    public void CreateViewEffect()
    {
        mEffect ??= GameManager.Instance.getEffect("YuJing_02")?.Clone(Object);
        if (mEffect is null || Get<ActorBase>() is not { } unit)
            return;
        // A range of 10 and a child scaled by 2 give 5, so the child ends up 10 wide in scale.
        // Without effect or unit, the preset distance stays.
        dis = unit.Info.ViewRange / (mEffect.Children.FirstOrDefault()?.LocalScale.X ?? 1);
        mEffect.LocalScale = new Vector3(dis);
    }

    public void LookForEnemy()
    {
        var seen = ActorBase.onSelectTarget(Object, dis, -1, true, Angle, true, false).Count > 0;
        // Logs on the change from none to some, not in each frame.
        if (seen && !sees)
            Log.Info("FindEnemy");
        sees = seen;
    }

    protected override void OnStart() => CreateViewEffect();

    protected override void OnFrame() => LookForEnemy();
}
