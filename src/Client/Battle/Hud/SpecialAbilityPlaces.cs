namespace Tarvo.View.Battle;

/// <summary>A unit has up to three special abilities, in a row of three places.</summary>
static class SpecialAbilityPlaces
{
    /// <summary>The places that are taken, from the left: one ability stands in the middle, two stand apart.</summary>
    public static T[] Taken<T>(T[] places, int abilityCount) =>
        abilityCount switch
        {
            3 => places,
            2 => [places[0], places[2]],
            1 => [places[1]],
            _ => [],
        };
}
