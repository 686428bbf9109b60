using System.Numerics;
using Engine;

namespace Game;

// What runes are called and do.
public sealed partial class DungeonManager
{
    private const float RuneReach = 15;

    public static string GetRuneNameByType(RuneType runeType) => runeType switch
    {
        RuneType.RT_Attack => "Attack Boost",
        RuneType.RT_Defence => "Defense Boost",
        RuneType.RT_Recover => "HP Capsule",
        RuneType.RT_Speed => "Speed Shoes",
        RuneType.RT_StateImmune => "Immune Shield",
        _ => "",
    };

    /// <summary>Gives the rune that the team holds to the heroes around the one that is steered.</summary>
    public void HeroUseRuneInDungeon(ActorBase actor)
    {
        foreach (var friend in ActorBase.onSelectFriendByType(actor.Object, actor.mType, RuneReach, -1, true, 360, true, false))
        {
            var hero = friend.Get<ActorBase>()!;
            UseRuneByType(hero, Global.mCurentRuneType, Global.mRealUseDungeonRuneData);
            hero.mHaveRuneType = RuneType.RT_None;
        }

        (Global.mRuneEffect, Global.mCurentRuneType) = (null, RuneType.RT_None);
    }

    public void UseRuneByType(ActorBase actor, RuneType runeType, Global.DungeonRuneData runeData)
    {
        Bless(actor, runeData with { runeType = runeType });
        SetRuneEffect(Global.mRuneEffect, actor, runeData.effectTime, runeType);
    }

    /// <summary>Does to a hero what a rune promises.</summary>
    internal static void Bless(ActorBase actor, Global.DungeonRuneData rune)
    {
        var (kind, number, time) = rune;
        switch (kind)
        {
            case RuneType.RT_Attack:
                actor.GetOrAdd<damageIncreaseState>().setState(-1, time, number, false, true, false);
                break;
            case RuneType.RT_Defence:
                actor.GetOrAdd<defenseState>().setState(actor, -1, number, time, false, true, false);
                break;
            case RuneType.RT_Recover:
                actor.GetOrAdd<relifeSkillState>().setState(0.5f, (int)(number * actor.Info.MaxLife / 10000));
                break;
            case RuneType.RT_Speed:
                actor.GetOrAdd<slowdownState>().setState(actor.Object.Id, -1, -number, time, false, null, 0, "", false);
                break;
            case RuneType.RT_StateImmune:
                actor.GetOrAdd<stateImmuneState>().setState(time);
                break;
        }
    }

    /// <summary>Lets a rune of the script lie at a numbered place.</summary>
    internal void InitDungeonRunePoint(int posIndex, RuneType runeType, float effectTime, float effectNumber)
    {
        if (mRunePoints.TryGetValue(posIndex, out var place))
            PvPInitDungeonRunePoint(runeType, place, new(runeType, effectNumber, effectTime));
        else
            Log.Error($"The map has no place {posIndex} for runes");
    }

    /// <summary>Lets a rune lie anywhere. In battles between players, their server does what it promises.</summary>
    public SceneObject? PvPInitDungeonRunePoint(RuneType runeType, Vector3 position, Global.DungeonRuneData runeData = default)
    {
        if ((runtime.Roots.Find("RunePoint") ?? Battle.Root) is not { } root || RuneTrigger.Put(root) is not { } rune)
            return null;
        rune.Position = position;
        RuneTrigger.Show(rune, runeType, runeData);
        return rune;
    }

    /// <summary>A hero has touched a rune. The team holds one together, except for what lets a hero rise again.</summary>
    internal void HandOnRune(RuneTrigger rune, ActorBase hero)
    {
        hero.mHaveRuneType = rune.mRuneType;
        if (rune.mRuneType == RuneType.RT_Rebirth)
        {
            if (Global.mRuneRebrithList.Contains(hero.Info.Name))
                return;
            Global.mRuneRebrithList.Add(hero.Info.Name);
            if (hero.mType == ActorType.AT_Self)
                hero.addBuffNoTime(ActorBase.RebirthRuneSkill, 1);
            return;
        }

        (Global.mRealUseDungeonRuneData, Global.mRuneEffect, Global.mCurentRuneType) = (rune.Data, rune.mRuneEffect, rune.mRuneType);
        GameManager.Instance.mFightUI?.ShowRuneIcon(rune.mRuneType);
    }

    /// <summary>Whatever was held belongs to those who fell.</summary>
    private static void ForgetRunes()
    {
        (Global.mRuneEffect, Global.mCurentRuneType) = (null, RuneType.RT_None);
        Global.mRuneRebrithList.Clear();
    }

    /// <param name="IsTower">On maps with towers.</param>
    public static string GetRuneDesByType(bool IsTower, RuneType runeType)
    {
        foreach (var rune in Global.runeSet.RuneDic.Values)
        {
            if ((int)rune.Type == (int)runeType)
                return IsTower ? rune.TowerRuneDes : rune.NorDungeonRuneDes;
        }

        return "";
    }

    /// <summary>Whether a hero rises once more when it dies.</summary>
    public bool CheckHaveRebrith(ActorBase actor) => IsRunning && actor is { IsPlayerSide: true, mIsVision: false } && Global.mRuneRebrithList.Contains(actor.Info.Name);

    /// <summary>Shows the effect of a rune on a hero.</summary>
    public SceneObject? SetRuneEffect(SceneObject? obj, ActorBase actor, float endTime, RuneType type)
    {
        obj ??= GameManager.Instance.getEffect("Rune")?.GetInChildren<RuneTrigger>(withInactive: true).FirstOrDefault(rune => rune.mRuneType == type)?.mRuneEffect;
        var key = $"rune {type}";
        if (GameManager.Instance.getActorEffect(key, obj, true) is not { } effect)
            return null;
        effect.HangBelow(actor.Object);
        GameManager.Instance.recycleActorEffectDelay(key, effect, endTime);
        return effect;
    }
}
