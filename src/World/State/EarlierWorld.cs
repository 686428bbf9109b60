/*
 * Moves a world saved as one JSON text into the StateFile, giving accounts, players and orders an
 * entry each, and then renames the old file. It acts only while the StateFile is empty and the old
 * file exists, so later starts pass it by.
 */
using System.Text.Json;

namespace World;

/// <summary>Worlds were once kept in a single text. Such a one is taken over where there is no other yet.</summary>
internal sealed class EarlierWorld
{
    public List<Account> Accounts { get; init; } = [];
    public Dictionary<string, PlayerState> Players { get; init; } = [];
    public List<Order> Orders { get; init; } = [];
    public int LastNumber { get; init; }

    /// <exception cref="WorldException">It cannot be read.</exception>
    public static void TakeOver(string path, StateFile state)
    {
        if (!state.IsEmpty || !File.Exists(path))
            return;
        EarlierWorld earlier;
        try
        {
            earlier = JsonSerializer.Deserialize<EarlierWorld>(File.ReadAllBytes(path), StateForm.Short)!;
        }
        catch (Exception e)
        {
            throw new WorldException($"The saved world in {path} is damaged: {e.Message} Move it away to start anew.");
        }
        state.Get<WorldState>().LastNumber = earlier.LastNumber;
        foreach (var account in earlier.Accounts)
        {
            // Numbers follow the place in the list, from 1: the account at index 0 gets 1.
            account.Number = earlier.Accounts.IndexOf(account) + 1;
            state.Put(account.Name, account);
        }
        foreach (var (account, player) in earlier.Players)
            state.Put(account, player);
        foreach (var order in earlier.Orders)
            state.Put(order.Serial, order);
        // Saving comes before the move: if it throws, the old file still stands under its own
        // name.
        state.Save();
        File.Move(path, path + ".old", overwrite: true);
    }
}
