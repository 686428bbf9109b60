using System.Numerics;
using Engine;

namespace Game;

// The blow that ends a battle, seen slowly.
public sealed partial class CameraManager
{
    private const double SlowMotion = 2;
    private const double Slowness = 0.2;
    private const float Opening = 40;

    /// <summary>So far behind the player's hero the blow is still in the picture with him, in metres.</summary>
    private const float Depth = 7;

    private Battle? wonBattle;
    private IDisposable? slowness;
    private double lastHitTime;

    /// <summary>The last blow is being shown.</summary>
    public bool IsLastHitState => wonBattle is not null;

    /// <summary>Shows the blow that ends a battle, slowly. The battle ends after that.</summary>
    public void onLastHit(Vector3 pos)
    {
        if (Battle.Current is not { } battle)
            return;
        Global.endBattleRecord();
        EndSlowMotion();
        wonBattle = battle;
        lastHitTime = runtime.Clock.RealTime + SlowMotion;
        runtime.Clock.TimeScale = 1;
        slowness = runtime.Clock.Hold(battle, Slowness);
        if (Rig is not { } rig)
            return;
        if (Followed is { } hero)
            pos.Z = Math.Clamp(hero.Position.Z, pos.Z - Depth, pos.Z);
        var (offset, angle) = Within(rig.Room, pos, frame.Raised(Framing));
        (rig.Object.Position, rig.Object.Rotation) = (pos + offset, Turn.FromDegrees(angle, 0, 0));
        rig.fieldOfView = Opening;
        rig.Object.Snap();
    }

    private void EndLastHit()
    {
        if (wonBattle is not { } battle || battle.Exists() && runtime.Clock.RealTime <= lastHitTime)
            return;
        EndSlowMotion();
        if (battle.Exists())
            battle.Dungeon?.onPlayDungeonWinAnim();
    }

    private void EndSlowMotion()
    {
        slowness?.Dispose();
        (slowness, wonBattle) = (null, null);
    }
}
