using System.Numerics;
using Engine;

namespace Game;

// What the battle itself doesn't use. Patch scripts and the movements of maps change it by these.
public sealed partial class GuideFight
{
    /// <summary>Hands another unit to the player.</summary>
    public void changePlayerControlActor(string friendName)
    {
        if (Find(friendName) is not { } unit)
            return;
        Steer(unit);
        UIManager.Instance.RecoverFightUIInfo();
        if (friendName is not ("Friend1" or "Friend2") || Find("Player") is not { } before)
            return;
        (before.mType, before.CanAttach) = (ActorType.AT_Friend, false);
        before.RunStop();
    }

    /// <summary>The player steers his first hero, and the others fight by themselves.</summary>
    public void AddAI()
    {
        AddFriend1AI();
        Befriend("Friend2");
    }

    /// <summary>The same with the first friend alone.</summary>
    public void AddFriend1AI()
    {
        if (Find("Player") is { } hero)
        {
            hero.CanAttach = true;
            Steer(hero);
        }

        Befriend("Friend1");
    }

    public void RemoveFriend1AI()
    {
        Find("Player")?.RunStop();
        Find("Friend1")?.Get<AIOnCharacter>()?.Destroy();
    }

    public void Skill3NpcAttack()
    {
        Find("skill3Npc")?.onSkillAttack(2, Find("Player")?.Object);
        GuideManager.Instance.TryCompleteGuide("GuideSKill3_2");
    }

    public void BossToStepEnd() => GuideManager.Instance.TryCompleteGuide("EndGuideFight");

    public void OnStroyEnd() => GuideManager.Instance.TryCompleteGuide("EndFirstStroy");

    /// <summary>Shows the player's hero where to go.</summary>
    public void SetTargetFlag(Vector3 pos) => Find("Player")?.Object.Add<GuideArrow>().SetArrow(pos);

    /// <summary>Looks on the field alone: the heads on the battle's screen have the same names.</summary>
    private static ActorBase? Find(string name) => Battle.Root?.Find(name)?.Get<ActorBase>();

    private void Steer(ActorBase unit)
    {
        unit.mType = ActorType.AT_Self;
        ActorManager.Instance.GiveToPlayer(unit);
        screen?.setGuideMainActor(unit);
    }

    private void Befriend(string name)
    {
        if (Find(name) is not { } unit)
            return;
        (unit.mType, unit.CanAttach) = (ActorType.AT_Friend, true);
        AIFactory.Instance.AddAIScript(unit.Object, "AIHeroDungeon", unit);
    }
}
