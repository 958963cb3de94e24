namespace Game.Client;

/// <summary>What concerns the player's own character and those with whom it plays.</summary>
internal static class CharacterWindows
{
    public static void AddTo(GameUi ui)
    {
        AddSkills(ui);
    }

    private static void AddSkills(GameUi ui)
    {
        var names = new SkillNames(ui.Boot);
        var card = new SkillCard(names);
        ui.AddWindow(new SkillsWindow(ui, names));
        ui.AddWindow(new LearnWindow(ui.Boot, names));
        ui.World.Add(new SkillHoverCard(ui.Boot, card, ui.Hud.SkillBar));
        var detail = ui.AddWindow(new SkillDetailWindow(card));
        ui.SkillDetailWanted += (skill, level) =>
        {
            if (detail.Show(skill, level))
                ui.OpenWindow(detail);
        };
        var tree = ui.AddWindow(new SkillTreeWindow(ui.Icons), ui.Overlay);
        ui.SkillTreeWanted += (race, baseClass, second, third) =>
        {
            tree.Choose(race, baseClass, second, third);
            ui.OpenWindow(tree);
        };
        ui.PhaseChanged += _ => ui.CloseWindow(tree);
    }
}
