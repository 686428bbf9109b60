using ClientCore;

namespace World;

/// <summary>Whoever works on all that a hero wears, and not on one piece alone, is a master: the hero gains by it once more.</summary>
public sealed class Masters(Resident player) : Feature(player), IStrengthens
{
    private const int FirstArtifact = 4;
    private const int Slots = 6;

    private List<MasterRules> All => World.Content.Get<List<MasterRules>>("masters");

    public void Strengthen(Card hero, Strength strength)
    {
        foreach (var rules in All)
            strength.AddPoints(rules.BonusOf(LevelOf(hero, rules)));
    }

    private S2C_GetEquipMasterInfo Get(C2S_GetEquipMasterInfo request) => new()
    {
        CardIndex = request.CardIndex,
        Infos = Describe<EquipSystem.MasterInfo, EquipSystem.MasterType>(request.CardIndex, isOfArtifacts: false)
    };

    private S2C_GetHalidomMasterInfo Get(C2S_GetHalidomMasterInfo request) => new()
    {
        CardIndex = request.CardIndex,
        Infos = Describe<HalidomSystem.MasterInfo, HalidomSystem.MasterType>(request.CardIndex, isOfArtifacts: true)
    };

    /// <summary>At the highest level, the pieces are still measured by what it took.</summary>
    private List<TInfo> Describe<TInfo, TType>(int heroIndex, bool isOfArtifacts) where TInfo : MasterInfo<TType>, new() where TType : struct, Enum
    {
        return Player.FindCard(heroIndex) is { } hero ? [.. All.Where(rules => rules.IsOfArtifacts == isOfArtifacts).Select(Info)] : [];

        TInfo Info(MasterRules rules)
        {
            var level = LevelOf(hero, rules);
            var isMost = level == rules.Levels.Count;
            return new TInfo
            {
                Type = Enum.GetValues<TType>()[rules.IsOfRefining ? 1 : 0],
                Value = isMost ? rules.Levels[^1] : rules.Levels[level],
                Max = isMost,
                OldName = $"{rules.Name}|{level}",
                OldAttributes = rules.BonusOf(level),
                NewName = isMost ? "" : $"{rules.Name}|{level + 1}",
                NewAttributes = isMost ? [] : rules.BonusOf(level + 1)
            };
        }
    }

    /// <summary>The piece that lags behind decides; an empty slot has none.</summary>
    private static int LevelOf(Card hero, MasterRules rules)
    {
        var pieces = hero.Equipments.Values.Where(slot => slot.SlotIndex < Slots && slot.SlotIndex >= FirstArtifact == rules.IsOfArtifacts).Select(slot => slot.item).ToList();
        var least = pieces.Min(piece => piece is null ? 0 : rules.IsOfRefining ? piece.RefiningLevel : piece.EnchantLevel);
        return rules.Levels.Count(needed => needed <= least);
    }
}
