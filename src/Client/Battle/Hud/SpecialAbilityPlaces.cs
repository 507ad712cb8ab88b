namespace Tarvo.View.Battle;

/// <summary>A unit has up to three special abilities, in a row of three places.</summary>
static class SpecialAbilityPlaces
{
    /// <summary>Returns the places in use, from the left: the middle one for one ability, the outer ones for two.</summary>
    public static T[] Taken<T>(T[] places, int abilityCount) =>
        abilityCount switch
        {
            3 => places,
            2 => [places[0], places[2]],
            1 => [places[1]],
            _ => [],
        };
}
