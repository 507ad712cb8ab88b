/*
 * Checks which figure gets a face from a row of a story, and which face it is. The row receives
 * its effects through SetEffectMaster before StoryFace.Of reads it.
 */
using Tarvo.Art;
using Tarvo.Data.Master;
using Tarvo.Presenter.Scenario;
using static Tarvo.Data.Master.StorySceneEffectMaster;
using static Tarvo.Data.Master.StorySceneMaster;

namespace Tarvo.Client.Tests.Story;

public sealed class StoryFaceTests
{
    /// <summary>
    /// Without an icon the face goes to body 1, the speaker, and follows from the words and the
    /// text box. With one it goes to body 2, the acting figure: "待って！" in big letters turns from a
    /// shout into panic.
    /// </summary>
    [Theory]
    [InlineData(TextBoxKindEnum.Default, CommandValueEnum.None, "おはよう。", 1, "face_calm")]
    [InlineData(TextBoxKindEnum.Default, CommandValueEnum.None, "えっ！？", 1, "face_surprise")]
    [InlineData(TextBoxKindEnum.BigFont, CommandValueEnum.None, "待って！", 1, "face_shout")]
    [InlineData(TextBoxKindEnum.BigFont, CommandValueEnum.PanicR, "待って！", 2, "face_panic")]
    [InlineData(TextBoxKindEnum.Narration, CommandValueEnum.Disappointe, "雨がふった。", 2, "face_sorrow")]
    public void A_line_gives_a_face_to_its_speaker_or_to_whoever_shows_an_emotion(
        TextBoxKindEnum box,
        CommandValueEnum icon,
        string words,
        int body,
        string face
    )
    {
        var row = new StorySceneMaster
        {
            SpeakerBodyNumber = 1,
            ActionBody = 2,
            TextBoxKind = box,
            Message = words,
        };
        row.SetEffectMaster([new((int)TargetKindEnum.Body, (int)CommandKeyEnum.EmotIcon, $"{(int)icon}", 0)]);

        Assert.Equal(new StoryFace(body, face), StoryFace.Of(row));
        Assert.True(Motions.Find(face).Loops);
    }
}
