/*
 * Builds the dialogue scripts into flowcharts and checks them without playing them: commands,
 * blocks, names of speakers, endings and the room that lines take. The first case gathers what it
 * finds from all scripts into one list and asserts at the end, so a single run shows every
 * problem. Reachable walks from block to block through the connections that commands report; it
 * serves both the search for orphaned blocks and the rule about talks on wishes.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>Reads every conversation as the game does and complains where a player would get stuck.</summary>
public sealed class DialogueContentTests : GameRun
{
    [Fact]
    public void Every_script_is_sound()
    {
        var problems = new List<string>();
        foreach (var script in DialogueResources.LoadScripts())
        {
            var flowchart = new ZevraFlowchart();
            Scenes.Current.Add(new SceneObject(script.Name) { Components = { flowchart } });
            // Build returns its problems as texts, so a faulty script does not keep the later ones
            // from being read.
            problems.AddRange(script.Build(flowchart, DialogueResources.Language).Select(p => $"{script.Name}/{p}"));
            problems.AddRange(script.Entries.Where(e => !flowchart.HasBlock(e)).Select(e => $"{script.Name}: has no block \"{e}\" to start with"));
            problems.AddRange(Unreachable(flowchart, script.Entries).Select(b => $"{script.Name}: nothing leads to block \"{b.Name}\""));
            foreach (var block in flowchart.Blocks)
            {
                if (block.Commands.Count == 0) problems.Add($"{script.Name}: block \"{block.Name}\" is empty");
                // Commands describe their own faults in their summaries, so a new kind of command
                // is covered once its summary follows one of the two patterns in IsComplaint.
                problems.AddRange(block.Commands.Where(static c => IsComplaint(c.GetSummary())).Select(c => $"{script.Name}:{c.Line}: {c.GetSummary()}"));
            }
        }
        Assert.Empty(problems);
    }

    /// <summary>Or has no name at all, like the narrator.</summary>
    [Fact]
    public void Everybody_who_speaks_has_a_name_in_the_texts()
    {
        var names = Assets.All<Template>(CharactersAssetRecord.Folder).Select(static speaker => speaker.Get<ZevraCharacter>()!.CharacterNameText);
        // A name has to be a reference: "@" followed by a key that exists in the texts. The sign
        // is cut off before the key is looked up.
        Assert.All(names.Where(static name => name.Length > 0), static name => Assert.True(name[0] == '@' && Localization.KeyExist(name[1..]), name));
    }

    private static bool IsComplaint(string summary) => summary.StartsWith("Error", StringComparison.Ordinal) || summary.Contains("(Invalid ", StringComparison.Ordinal);

    /// <summary>A talk that ends in anything else would keep all other idols silent.</summary>
    [Fact]
    public void Every_talk_about_a_wish_ends_in_an_action()
    {
        var idol = NarrativeAssets.GetActiveFlowchart("Idol")!;
        // The last command decides, and it is read by index, so each reachable block needs at
        // least one command.
        Assert.All(Reachable(idol.FindBlock("Init")!), static block => Assert.True(block.Commands[^1] is Jump or Menu or CallOperation, block.Name));
    }

    [Theory, MemberData(nameof(TranslationTests.Finished), MemberType = typeof(TranslationTests))]
    public void Every_line_fits_into_the_box_of_a_tall_window(string language)
    {
        Localization.Instance.SelectLanguage(language);
        Host.ScreenSize = new(1080, 1920);
        // The host steps once after the new size and again after the dialog is made active, so
        // that the size of the box is read from a dialog laid out for the tall window.
        Host.Step();
        var dialog = NarrativeAssets.GetSayDialogue(NarrativeAssets.DefaultSay)!;
        dialog.Object.Active = true;
        Host.Step();
        var room = dialog.StoryText!.Object.Size;
        // Variants of a line are separated by line breaks and only one is shown at a time, so each
        // is measured alone, without its mark and with references filled in.
        var lines = from script in DialogueResources.LoadScripts()
                    from say in NarrativeAssets.GetActiveFlowchart(script.Name)!.Blocks.SelectMany(static b => b.Commands).OfType<Say>()
                    from line in say.storyText.Split('\n')
                    select SubstituteText.SubstituteVariables(line.Replace("{-}", ""));
        foreach (var line in lines)
        {
            dialog.StoryText.Text = line;
            // The width is fixed to that of the box, so text that is too long shows up as too much
            // height.
            Assert.True(dialog.StoryText.Measure(room.X).Y <= room.Y, line);
        }
    }

    /// <summary>
    /// An entry whose block does not exist is dropped here, since the case above already reports it
    /// by name.
    /// </summary>
    private static IEnumerable<Block> Unreachable(Flowchart flowchart, IEnumerable<string> entries) =>
        flowchart.Blocks.Except(entries.Select(flowchart.FindBlock).OfType<Block>().SelectMany(Reachable));

    private static HashSet<Block> Reachable(Block start)
    {
        // The start counts as reached. Add returns false for a block met before, so a loop such as
        // A to B to A ends and no block is visited twice.
        var found = new HashSet<Block> { start };
        var open = new Stack<Block>(found);
        while (open.TryPop(out var block))
            foreach (var next in block.Commands.SelectMany(static c => c.GetConnectedBlocks()))
                if (found.Add(next)) open.Push(next);
        return found;
    }
}
