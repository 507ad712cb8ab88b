using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>One badge that is being looked at.</summary>
/// <param name="Code">What the badge's type is about here.</param>
public readonly record struct BadgeCase(BadgeModels Models, string Code, BadgeView View, string TextFormat)
{
    /// <returns>What was tested, so that tests can be put in a row.</returns>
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
