/*
 * Collects the names of music and sounds from fixed lists, table rows and the cues of motions, and
 * registers each under the label of its use. The local Add removes duplicates within one call and
 * hands each name to the static Add, which StoryArtwork also uses. The name alone determines the
 * sound, and it is made only when the book calls the delegate.
 */
using Tarvo.Art;
using Tarvo.Art.Sound;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>Music of places and battles, and the sounds of everything that happens in them.</summary>
sealed class SoundArtwork : IArtwork
{
    /// <summary>Music and sounds that the client itself requests.</summary>
    static readonly string[] _titleMusic = ["bgm_001"];
    static readonly string[] _music = ["battle", "bgm_010", "bgm_016", "bgm_044", "bgm_081"];
    static readonly string[] _sounds = ["se_ef_0000_0003", "se_seal", "se_count", "se_star", "se_coin", "se_levelup", "se_lose"];

    /// <summary>Sounds that figures make, wherever they appear.</summary>
    static readonly string[] _figures = ["se_swing", "se_jump", "se_land", "se_fall", "se_charge"];

    public void List(AssetBook book, GameWorld world)
    {
        Add("TitleBGM", _titleMusic);
        Add("Bgm", _music);
        // The excepted name gets no file from this table.
        Add("Bgm", world.Rows<BGMMaster>().Select(music => music.AssetName).Except([ScreenMusic.Untouched]));
        Add("Bgm", world.Rows<QuestGroupMaster>().Select(group => group.MapBgmName));
        Add("Bgm", world.Rows<EventSectionMaster>().Select(section => section.BGMAssetName));
        Add("Bgm", world.Rows<RegularSectionMaster>().Select(section => section.BGMAssetName));
        Add("BattleBGM", world.Rows<QuestMaster>().Select(quest => quest.BgmName));
        Add("BattleEffectSE", _sounds);
        Add("BattleEffectSE", _figures);
        Add("BattleEffectSE", world.Rows<ActiveAbilityMaster>().Select(ability => ability.SE));
        Add("BattleEffectSE", world.Rows<PassiveAbilityMaster>().Select(ability => ability.Se));
        // A cue such as "PlaySe,se_jump" splits into two words, of which the second is the name.
        // Cues with another first word or another number of words are skipped.
        Add(
            "MotionSE",
            Motions.All.SelectMany(motion => motion.Cues).Select(cue => cue.Text.Split(',')).Where(IsSound).Select(words => words[1])
        );
        // Only the last character of an enemy's asset name counts: one that ends in 3 needs
        // enemy_repulse_se_AOB_0001_3. Enemies with the same ending share a sound.
        Add("RepulseEffectSE", world.Rows<EnemyUnitMaster>().Select(enemy => "enemy_repulse_se_AOB_0001_" + enemy.AssetName[^1]));

        static bool IsSound(string[] words) => words is ["PlaySe", _];

        // Distinct works per call, so a name that occurs in two sources under one label reaches
        // the book twice.
        void Add(string label, IEnumerable<string> names)
        {
            foreach (var name in names.Distinct())
                SoundArtwork.Add(book, label, name);
        }
    }

    public static void Add(AssetBook book, string label, string name) =>
        book.Sound(label, name, SoundWork.Named(name), () => SoundWork.Paint(name));
}
