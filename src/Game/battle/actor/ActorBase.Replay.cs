using System.Numerics;
using Engine;

namespace Game;

// What a battle server decided about the unit.
public partial class ActorBase
{
    public void onPvPHit(ActorBase? actor, int nDamage, int nCurLife, int nMaxLife, bool bCritical)
    {
    }

    public void onPvPHeal(ActorBase? actor, int nHeal, int nCurLife, int nMaxLife, bool bCritical)
    {
    }

    public void onPvPHitBack(
        float hitBackDistance, float hitBackSpeed, int hitBackFram, bool hitbackFall, Vector3 fromPoint, Vector3 toPoint)
    {
    }

    public void setPvPDefenseStatus(int nStatus, ActorBase? caster)
    {
    }

    public IEnumerator<Wait?> pvpselfExplode(float effectTime)
    {
        yield break;
    }

    public void onPvPDestroy()
    {
    }
}
