namespace Tarvo.Art;

public enum Good
{
    Gem,
    Coin,
    Berry,
    Bread,
    Potion,
    Ticket,
    Shard,
    Book,
    Key,
    Chest,
    Ink,
    Hourglass,
    Star,
    Stone,
    Tea,
    Note,
    Piece,
    Medal,
    Feather,
    Heart,

    /// <summary>The goods from here on are never picked at random.</summary>
    Lantern,
    Tally,
    PaidGem,
    Bookmark,
    Glue,
    Leaf,
    Diary,
    Wisp,
    Slip,

    /// <summary>A permanently raised value; the subject's sign shows which.</summary>
    Boon,

    /// <summary>Spare copies of a seal.</summary>
    Layers,

    /// <summary>A room for the home screen.</summary>
    Room,

    /// <summary>A title to wear.</summary>
    Ribbon,
}
