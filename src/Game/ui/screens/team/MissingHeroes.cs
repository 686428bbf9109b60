namespace Game;

/// <summary>Heroes of the team whom the list of the player's heroes doesn't have yet. They are fetched once, and then the team is asked for again.</summary>
internal sealed class MissingHeroes
{
    private bool isUnderWay;

    /// <summary>The list is new: whoever is missing now doesn't exist.</summary>
    private bool isNew;

    /// <summary>Asks for the team of a window that opens, and before it for its heroes, who may have grown in a battle.</summary>
    public static MissingHeroes AskForTeam()
    {
        ClientData.CardsData.getCards(false);
        GameUpdate.Instance.Client?.getMainTeam();
        return new MissingHeroes();
    }

    /// <summary>For a team that has come.</summary>
    /// <returns>Whether it comes again, with the heroes whom it lacks now.</returns>
    public bool Fetch(bool isAnybodyMissing)
    {
        var isWorthwhile = isAnybodyMissing && !isNew;
        isNew = false;
        if (!isWorthwhile)
            return false;
        isUnderWay = true;
        ClientData.CardsData.getCards(true);
        return true;
    }

    /// <summary>For a list of heroes that has come, whoever asked for it.</summary>
    public void Arrive()
    {
        if (!isUnderWay)
            return;
        (isUnderWay, isNew) = (false, true);
        GameUpdate.Instance.Client?.getMainTeam();
    }
}
