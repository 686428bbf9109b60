namespace Game;

/// <summary>What players are asked before a draw takes what is dear to them.</summary>
internal static class DrawQuestion
{
    public const string TenTickets = "Make sure you want to use 10 tickets to draw cards.";

    public static string Diamonds(int price) => $"Make sure you want to use {price:N0} Diamonds to draw cards.";
}
