using Engine;

namespace Game;

// What runes are called and do.
public sealed partial class DungeonManager
{
    public static string GetRuneNameByType(RuneType runeType) => runeType switch
    {
        RuneType.RT_Attack => "Attack Boost",
        RuneType.RT_Defence => "Defense Boost",
        RuneType.RT_Recover => "HP Capsule",
        RuneType.RT_Speed => "Speed Shoes",
        RuneType.RT_StateImmune => "Immune Shield",
        _ => "",
    };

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
        var key = $"rune {type}";
        if (GameManager.Instance.getActorEffect(key, obj, true) is not { } effect)
            return null;
        effect.HangBelow(actor.Object);
        GameManager.Instance.recycleActorEffectDelay(key, effect, endTime);
        return effect;
    }
}
