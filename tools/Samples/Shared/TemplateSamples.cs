/*
 * Draws moving figures and skill effects through the template recipes. Make writes a recipe as
 * JSON, has TemplateRecipes read it and copies the result; Figures and Effects place those copies
 * on a backdrop in rows of four.
 */
using System.Text;
using Tarvo.Art;

namespace Tarvo.Shared;

sealed class TemplateSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("figures-live", Figures);
        // The moments of .2, .4 and .62 seconds choose which instant of the effects is drawn.
        Samples.Add("effects-blows", .2, static () =>
            Effects("red_slash", "blue_stab", "yellow_blow", "purple_magic", "green_illusion", "red", "black", "enemy")
        );
        Samples.Add("effects", .4, static () => Effects("heal", "guard", "buff", "weaken", "seal", "ace", "heal_finale", "repulse"));
        // Skips the first Element; the names of the others become part of the effect names.
        Samples.Add("effects-finales", .62, static () => Effects([.. Enum.GetValues<Element>()[1..].Select(static e => $"{e}_finale")]));
    }

    /// <summary>
    /// The arguments are inserted unescaped, so they must already be valid JSON.
    /// </summary>
    static SceneObject Make(string recipe, string arguments) =>
        TemplateRecipes.Read(recipe, Encoding.UTF8.GetBytes($$"""{"recipe":"{{recipe}}","arguments":{{arguments}}}""")).Copy();

    /// <summary>Each figure plays another motion, and every other one glows.</summary>
    static SceneObject Figures()
    {
        var screen = Ui.Layer("Figures", Ui.Backdrop(Land.Meadow, 3, ground: .4f));
        var motions = (string[])["wait", "attack", "magic", "damage", "dead", "win", "move", "attack_R"];
        for (var i = 0; i < motions.Length; i++)
        {
            var being = i % 4 == 3 ? Being.Creature : Being.Person;
            var figure = Make("figure", $$"""{"seed":{{i + 1}},"element":"{{(Element)(1 + i % 7)}}","being":"{{being}}","weapon":""}""");
            // Columns stand at -660, -220, 220 and 660; the second four figures are 400 lower.
            figure.Place.At(-660 + i % 4 * 440, i < 4 ? 40 : -360);
            screen.Put(figure);
            var chip = figure.Add(new ChipController());
            chip.Initialize();
            chip.Play(motions[i], loop: true);
            chip.PlayEffect(i % 2 == 1);
            if (i == 5)
                chip.color = new(.5f, .2f, 0);
            if (i == 6)
                chip.SetMulColor(new(.4f, .4f, .7f));
        }
        return screen;
    }

    static SceneObject Effects(params string[] looks)
    {
        var screen = Ui.Layer("Effects", Ui.Backdrop(Land.Night, 3, ground: .2f));
        // Rounds up, so seven or eight looks need two rows.
        var rows = (looks.Length + 3) / 4;
        foreach (var (i, look) in looks.Index())
        {
            var effect = Make("effect", $$"""{"name":"skill_effect_{{look}}"}""");
            // With two rows, heights are 200 and -300, since i / 4 drops the remainder.
            effect.Place.At(-700 + i % 4 * 466, (rows / 2f - .6f - i / 4) * 1000 / rows);
            screen.Put(effect);
        }
        return screen;
    }
}
