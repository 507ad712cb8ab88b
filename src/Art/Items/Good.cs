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

    /// <summary>From here on the things of fairs, which no lot picks.</summary>
    Lantern,
    Tally,
}
