/*
 * Describes one way to donate: what it is paid in, how much, and what it adds for the guild and
 * for the player. Sync passes the index and price type as bytes, then four larger numbers.
 */
namespace ClientCore;

public static partial class GuildSystem
{
    /// <summary>One way to donate.</summary>
    public sealed class GuildDonationDetail : IRecord
    {
        /// <summary>Counted from 1.</summary>
        public int Index;
        public AttributeType PriceType;
        public int PriceValue;
        public int AddGuildContribution;
        public int AddPlayerContribution;
        public int AssistanceTicketNum;

        public void Sync(Wire w)
        {
            w.Byte(ref Index);
            w.Enum8(ref PriceType);
            w.Int32(ref PriceValue);
            w.Int32(ref AddGuildContribution);
            w.Int32(ref AddPlayerContribution);
            w.Int32(ref AssistanceTicketNum);
        }
    }
}
