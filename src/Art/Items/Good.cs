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
}
