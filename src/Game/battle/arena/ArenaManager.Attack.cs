using ClientCore;
using Engine;
using static ClientCore.Arena.AttackResult;

namespace Game;

// The way into a fight of the arena.
public sealed partial class ArenaManager
{
    private static readonly Refusals<Arena.AttackResult> refusals = new()
    {
        [AR_Failed] = "System error",
        [AR_NoPoint] = "No challenge attempts.",
        [AR_NotChallenger] = "System error",
        [AR_Challenged] = "You have challenged this player before; cannot challenge the same player repeatedly.",
        [AR_AttackColddown] = "Cooling down…",
        [AR_DefenseColddown] = "This player is being challenged by another player. Please try again later.",
    };

    private readonly Scope attack = new();

    /// <summary>Attacks the team at a place of the arena's list.</summary>
    public void onArenaStart(int index, List<int> cards)
    {
        attack.Dispose();
        if (GameUpdate.Instance.Client is not { } client)
            return;
        Listen(attack);
        client.arenaAttack(index, cards);
    }

    [Hears(nameof(Client.OnArenaAttack))]
    private void OnAnswer(Arena.AttackResult result, int index, string challengerUUID, PVPBattleData? battleData)
    {
        attack.Dispose();
        if (result == AR_Ok)
            return;
        refusals.Tell(result);
    }
}
