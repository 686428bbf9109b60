/*
 * Shows the activity centre once for each event in a table of number, label and server answer.
 * List passes each entry to CentreExhibits.Centre, which prepares the globals, opens the centre
 * with that event chosen, and hands the answer to the window's handler. The answers mix rows of
 * different states, so that one exhibit shows them side by side. To show another event, add an
 * entry whose answer has the shape that the event's page reads.
 */
namespace Game;

/// <summary>Events of the centre that are lists, with rows in each of their states.</summary>
public sealed class DetailExhibits : IExhibits
{
    /// <summary>
    /// The shape belongs to the event and can't be carried over to another number: rows are pairs
    /// of a key and an object for some, as in 7, and plain objects for others, as in 31; 3 and 42
    /// keep them under "Info" instead of "Rewards". Totals and states have to be kept in step by
    /// hand, since nothing here computes them. In 7, 360 recharged covers the rows for 60 (status
    /// 0) and 300 (status 1), but not 980 (status 2); in 51, 130 consumed covers 60 and 120, but
    /// not 300.
    /// </summary>
    private static readonly (int ID, string Name, string Detail)[] shown =
    [
        (3, "level gifts", """{"Info":[[6,{"Status":0,"Rewards":[[0,10000],[8,6,1001001,5]]}],[8,{"Status":1,"Rewards":[[1,30],[8,5,30001,5]]}],[30,{"Status":2,"Rewards":[[1,150],[15,1]]}]]}"""),
        (7, "top-ups", """
            {"Recharged":360,"Rewards":[
              [60,{"Status":0,"Rewards":[[0,20000]]}],
              [300,{"Status":1,"Rewards":[[1,50],[8,5,30010,5]]}],
              [980,{"Status":2,"Rewards":[[1,120],[14,5],[8,5,30005,3],[15,1]]}]]}
            """),
        (9, "days in a row", """
            {"TotalPayDay":2,"Rewards":[
              [1,{"Day":0,"Recharge":500,"Status":0,"Rewards":[[0,20000]]}],
              [2,{"Day":1,"Recharge":500,"Status":1,"Rewards":[[14,2]]}],
              [3,{"Day":2,"Recharge":500,"Status":2,"Rewards":[[15,1]]}],
              [103,{"Day":-2,"Status":2,"Rewards":[[1,100],[8,5,30005,3]]}]]}
            """),
        (10, "large top-ups", """{"CurDay":2,"Rewards":[[1,{"Day":0,"ProductID":"gems_300","Status":1,"Rewards":[[1,40]]}],[2,{"Day":1,"ProductID":"gems_300","Status":2,"Rewards":[[1,40]]}]]}"""),
        (17, "places", """
            {"Rewards":[
              {"BeginRank":0,"EndRank":0,"Rewards":[[1,500],[0,50000]]},
              {"BeginRank":1,"EndRank":1,"Rewards":[[1,400],[0,50000]]},
              {"BeginRank":10,"EndRank":19,"Rewards":[[1,80],[0,50000]]}],"Ranks":[[0,"Lantern Bearers",9],[0,"The Ferrymen",7]]}
            """),
        (20, "ragpicker", """
            {"Rewards":[
              [1,{"Status":1,"BuyLimit":5,"BuyCount":2,"NumOwned":23,"Num":10,"ItemType":5,"ItemID":30001,"Rewards":[[8,5,30002,5]]}],
              [5,{"Status":0,"BuyLimit":2,"BuyCount":2,"NumOwned":3,"Num":10,"ItemType":5,"ItemID":30010,"Rewards":[[14,1]]}]]}
            """),
        (26, "rare draws", """{"CardDrawCnt":7,"Rewards":[[5,{"Desc":"Make 5 rare draws","Status":1,"Rewards":[[1,40]]}],[10,{"Desc":"Make 10 rare draws","Status":2,"Rewards":[[1,80],[14,3]]}]]}"""),
        (28, "merchant", """
            {"Rewards":[
              [1,{"Status":1,"Bought":3,"BuyMax":10,"Rewards":[[8,5,30004,2]],"Exchanges":[[8,5,30001,5],[8,5,30002,5]]}],
              [4,{"Status":0,"Bought":3,"BuyMax":3,"Rewards":[[15,1]],"Exchanges":[[8,5,30005,10],[0,50000]]}]]}
            """),
        (31, "VIP presents", """
            {"Rewards":[
              {"VIPLevel":1,"Status":0,"Rewards":[[0,20000]]},
              {"VIPLevel":2,"Status":1,"Rewards":[[0,40000],[8,6,1001002,5]]},
              {"VIPLevel":3,"Status":2,"Rewards":[[1,50],[14,5]]}]}
            """),
        (32, "counter", """
            {"Rewards":[
              {"Index":1,"VipLevel":1,"LeftNum":0,"CanBuy":0,"Price":20,"Rewards":[[0,50000]]},
              {"Index":2,"VipLevel":2,"LeftNum":2,"CanBuy":1,"Price":40,"Rewards":[[14,5],[8,6,1001002,5]]},
              {"Index":3,"VipLevel":5,"LeftNum":2,"CanBuy":2,"Price":150,"Rewards":[[15,2]]}]}
            """),
        (42, "tasks", """
            {"Info":[
              {"TaskID":1,"TaskDesc":"Clear 20 stages (20/20)","Status":1,"Rewards":[[0,20000]]},
              {"TaskID":2,"TaskDesc":"Win 5 daily events (2/5)","Status":2,"Rewards":[[1,30]]}]}
            """),
        (45, "points", """
            {"exchangeDesc":"Every diamond that you buy is a point.","Integral":260,"Rewards":[
              {"Integral":60,"exchangeNum":0,"Rewards":[[8,5,30010,5]]},
              {"Integral":200,"exchangeNum":3,"Rewards":[[8,6,1001003,2]]},
              {"Integral":500,"exchangeNum":3,"Rewards":[[14,5],[16,5]]}]}
            """),
        (51, "stamina", """{"Consumed":130,"Rewards":[[60,{"Status":0,"Rewards":[[0,10000]]}],[120,{"Status":1,"Rewards":[[8,5,30010,3]]}],[300,{"Status":2,"Rewards":[[1,40]]}]]}"""),
        (52, "wanted", """{"Rewards":[[100021,{"Status":1,"Rewards":[[0,10000],[8,7,1001021,5]]}],[100050,{"Status":2,"Rewards":[[1,100]]}]]}"""),
        (67, "products", """
            {"Rewards":[
              {"Gems":60,"ProductID":"vesmar.gems.60","Status":1,"Rewards":[[0,30000]]},
              {"Gems":300,"ProductID":"vesmar.gems.300","Status":2,"Rewards":[[14,5],[8,5,30010,10]]}]}
            """)
    ];

    /// <summary>
    /// The space put before the label does two jobs: it parts the label from "ActivityUI" in the
    /// exhibit's name, and Centre relies on it when it skips the first character to name an event
    /// missing from its own list. So " ragpicker" gives the exhibit "ActivityUI ragpicker" and the
    /// entry "Ragpicker", while 7, 26 and 52 keep the names that Centre's list has for them.
    /// </summary>
    public IEnumerable<Exhibit> List(GalleryContent content) => shown.Select(static page => CentreExhibits.Centre($" {page.Name}", page.ID, page.Detail));
}
