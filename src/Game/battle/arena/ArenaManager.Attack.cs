using ClientCore;
using Engine;

namespace Game;

// The way into a fight of the arena.
public sealed partial class ArenaManager
{
    private readonly Scope attack = new();

    /// <summary>Attacks the team at a place of the arena's list.</summary>
    public void onArenaStart(int index, List<int> cards)
    {
        attack.Dispose();
        if (GameUpdate.Instance.Client is not { } client)
            return;
        attack.Add(() => client.OnArenaAttack += OnAnswer, () => client.OnArenaAttack -= OnAnswer);
        client.arenaAttack(index, cards);
    }

    private void OnAnswer(Arena.AttackResult result, int index, string challengerUUID, PVPBattleData? battleData)
    {
        attack.Dispose();
        if (result != Arena.AttackResult.AR_Ok && UIManager.Instance.getUI<UGUI_FormationFightUI>("FormationFightUI") is { } team)
            team.canClickArenaFight = true;
    }
}
