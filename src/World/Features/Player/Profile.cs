/*
 * Answers requests about the player's record, picture and name, and shows the teams of others.
 * Changes are written straight into State.Player after they pass their checks, and a name card is
 * the last thing asked for in a rename, so that a refused name costs nothing.
 */
using ClientCore;

namespace World;

/// <summary>The player's own record, name and picture.</summary>
public sealed class Profile(Resident player) : Feature(player)
{
    private static readonly IReward NameCard = new(AttributeType.AT_Item, Item.Type.T_LotteryKey, 99001001, 1);

    private S2C_GetPlayer Get(C2S_GetPlayer request) => new() { Player = State.Player };

    private S2C_SetHeadIconID SetHeadIcon(C2S_SetHeadIconID request)
    {
        // A picture may come from the collected icons or from a hero the player has, whose ID then
        // serves as the icon.
        var isOwned = State.HeadIcons.Contains(request.IconID) || State.FindHero(request.IconID) is not null;
        if (isOwned)
            State.Player.HeadIconID = request.IconID;
        return new S2C_SetHeadIconID { Ok = isOwned };
    }

    /// <summary>The team of somebody else, as ladders, friends and chats lead to it.</summary>
    private S2C_ViewPlayer View(C2S_ViewPlayer request) => new()
    {
        UUID = request.UUID,
        Cards = new((World.FindPlayer(request.UUID)?.Seen.Placed ?? World.Neighbours.Find(request.UUID)?.Team.Index() ?? [])
            .Select(static place => KeyValuePair.Create(place.Item1, place.Item2)))
    };

    private S2C_Rename Rename(C2S_Rename request)
    {
        // Keeping the same name succeeds without a card.
        if (request.Name == State.Player.Name)
            return new S2C_Rename { Result = SysError.E_Ok };
        if (!PlayerNames.SuitsPlayer(request.Name) || World.IsNameTaken(request.Name))
            return new S2C_Rename { Result = SysError.E_InvalidName };

        // Whoever was never asked still bears the name of the account.
        if (State.Player.Name != Player.Account && !Player.Spend(NameCard))
            return new S2C_Rename { Result = SysError.E_NoEnoughMaterial };
        State.Player.Name = request.Name;
        return new S2C_Rename { Result = SysError.E_Ok };
    }
}
