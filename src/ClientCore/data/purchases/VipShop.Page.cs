/*
 * Carries one page of the VIP shop: its id, then the count of its goods, then the goods.
 */
namespace ClientCore;

public static partial class VipShop
{
    public sealed class Page : IRecord
    {
        public int ID;
        public List<Commodity> Commodities = [];

        public void Sync(Wire w)
        {
            w.Int32(ref ID);
            w.List(Commodities, w.Count32(Commodities));
        }
    }
}
