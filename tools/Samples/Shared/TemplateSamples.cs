using System.Text;
using Mirel.Engine;
using Tarvo.Art;

namespace Tarvo.Shared;

sealed class TemplateSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("figures-live", Figures);
        Samples.Add("effects", Effects);
    }

    static SceneObject Make(string recipe, string arguments) =>
        TemplateRecipes.Read(recipe, Encoding.UTF8.GetBytes($$"""{"recipe":"{{recipe}}","arguments":{{arguments}}}""")).Copy();

    /// <summary>Each does something else; the glow is on for every other one.</summary>
    static SceneObject Figures()
    {
        var screen = Ui.Layer("Figures", Ui.Backdrop(Land.Meadow, 3, ground: .4f));
        var motions = (string[])["wait", "attack", "magic", "damage", "dead", "win", "move", "attack_R"];
        for (var i = 0; i < motions.Length; i++)
        {
            var being = i % 4 == 3 ? Being.Creature : Being.Person;
            var figure = Make("figure", $$"""{"seed":{{i + 1}},"element":"{{(Element)(1 + i % 7)}}","being":"{{being}}","weapon":""}""");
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

    static SceneObject Effects()
    {
        var screen = Ui.Layer("Effects", Ui.Backdrop(Land.Night, 3, ground: .4f));
        var names = (string[])
            [
                "skill_effect_red",
                "skill_effect_blue",
                "skill_effect_heal",
                "skill_effect_guard",
                "skill_effect_leader",
                "skill_effect_seal",
                "ace_effect_0001",
                "skill_effect_green_finale",
            ];
        for (var i = 0; i < names.Length; i++)
        {
            var effect = Make("effect", $$"""{"name":"{{names[i]}}"}""");
            effect.Place.At(-700 + i % 4 * 460, i < 4 ? 240 : -240);
            screen.Put(effect);
        }
        return screen;
    }
}
