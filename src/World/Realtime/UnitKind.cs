using ClientCore;

namespace World;

/// <summary>What all units of a kind have.</summary>
/// <param name="Number">The place among those of the match.</param>
internal sealed record UnitKind(int Number, BattleGame.ActorInfo Info, Card.CampType Camp, Card.SubType Role, IReadOnlyList<(Skill Skill, SkillEffect Effect)> Effects);
