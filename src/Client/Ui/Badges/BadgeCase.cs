using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A badge that is being updated, and what its rule needs for that.</summary>
/// <param name="Code">The code of what the badge is for, such as a unit, a quest or an event.</param>
public readonly record struct BadgeCase(BadgeModels Models, string Code, BadgeView View, string TextFormat)
{
    /// <returns>The condition, so that calls can be chained.</returns>
    public bool Exclaim(bool when)
    {
        if (when)
            View.UseExclamation();
        return when;
    }

    public bool New(bool when)
    {
        if (when)
            View.UseNew();
        return when;
    }

    public bool Picture(bool when, string name)
    {
        if (when)
            View.UseImage(name);
        return when;
    }

    public void Count(int count) => View.UseText(count >= 1 ? count.ToString() : "");
}
